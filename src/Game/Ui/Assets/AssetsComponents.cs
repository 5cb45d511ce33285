namespace Dravik.Ui.Assets;

/// <summary>What each feature puts on screen, by feature.</summary>
[Config, SingleInstance]
public sealed class AddressableAssetsCatalogComponent : IComponent { public AddressableAssetsCatalogCollection Value; }
