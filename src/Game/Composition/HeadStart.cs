using System.ComponentModel;
using System.Reflection;
using System.Runtime;
using System.Runtime.CompilerServices;
using Dravik.App.Config;
using Dravik.Engine.Assets;
using Dravik.Engine.Ui;
using Dravik.Meta.MiniGames.Golden;
using Dravik.Meta.Rewards;
using Dravik.Ui.Views;

namespace Dravik.Composition;

/// <summary>Much of a start goes into reflecting on types and compiling what reads them. Other cores do that while the window opens.</summary>
public static class HeadStart
{
    /// <param name="folder">Where the runtime notes what this start compiles, so that the next compiles it ahead.</param>
    public static void Begin(string? folder)
    {
        if (folder != null)
        {
            ProfileOptimization.SetProfileRoot(folder);
            ProfileOptimization.StartProfile("start.cache");
        }
        Task.Run(() => RuntimeHelpers.RunClassConstructor(typeof(Assets).TypeHandle));
        Task.Run(() => ForEachConfig(PrepareReading));
        Task.Run(() => ForEachConfig(PrepareLimits));
        Task.Run(Interface.Prepare);
        Task.Run(RewardService.RehearseStoring);
        // A block turns golden in the middle of a move.
        Task.Run(() => RuntimeHelpers.RunClassConstructor(typeof(GoldenBlockLayout).TypeHandle));
    }

    static void PrepareReading(Type config)
    {
        ConfigJson.Options.MakeReadOnly(populateMissingResolver: true);
        ConfigJson.Options.GetTypeInfo(config);
    }

    static void PrepareLimits(Type config)
    {
        foreach (PropertyDescriptor property in TypeDescriptor.GetProperties(config)) _ = property.Attributes;
    }

    /// <summary>Those that are read from a file have required values. The app's own is needed first.</summary>
    static void ForEachConfig(Action<Type> prepare)
    {
        prepare(typeof(AppConfig));
        foreach (var type in TypeIndex.TypesEndingIn("Config", typeof(HeadStart).Assembly))
            if (type.IsDefined(typeof(RequiredMemberAttribute))) prepare(type);
    }
}
