using System.ComponentModel.DataAnnotations;
using Dravik.Engine.Scene;

namespace Dravik.App.Preloading;

/// <summary>The scenes that the start loads, by their build indices: from the first up to, but without, the last.</summary>
public sealed record SceneConfig([property: Range(0, int.MaxValue)] int StartIndex, [property: Range(0, int.MaxValue)] int EndIndex);

[Config, SingleInstance]
public sealed class SceneConfigComponent : IComponent { public SceneConfig value; }

[App]
public sealed class SceneBuildIndexComponent : IComponent { public int Value; }

/// <summary>The running load of a scene.</summary>
[App]
public sealed class AsyncOperationComponent : IComponent { public Task Value; }

[App]
public sealed class SceneComponent : IComponent { public LoadedScene Value; }

/// <summary>The app isn't ready without this scene.</summary>
[App]
public sealed class PreloadingComponent : IComponent;
