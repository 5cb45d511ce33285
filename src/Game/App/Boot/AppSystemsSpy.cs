namespace Dravik.App.Boot;

/// <summary>For whoever wonders what runs before what.</summary>
public static class AppSystemsSpy
{
    /// <summary>Writes the order of each of the four steps to a text file.</summary>
    public static void Print(Systems systems, string path)
    {
        using (var file = File.CreateText(path))
        {
            Section<IInitializeSystem>(file, "Initialize", systems);
            Section<IExecuteSystem>(file, "Execute", systems);
            Section<ICleanupSystem>(file, "Cleanup", systems);
            Section<ITearDownSystem>(file, "TearDown", systems);
        }
        Log.Info("See result in " + path);
    }

    static void Section<TStep>(TextWriter file, string step, Systems systems) where TStep : ISystem
    {
        file.WriteLine($"{step} Systems order:");
        Write(systems, 0);

        void Write(ISystem system, int depth)
        {
            var children = (system as Systems)?.Running.OfType<TStep>().ToArray() ?? [];
            file.WriteLine(new string('\t', depth) + system.GetType().Name + (children.Length > 0 ? $", children count: {children.Length}" : ""));
            foreach (var child in children) Write(child, depth + 1);
        }
    }
}
