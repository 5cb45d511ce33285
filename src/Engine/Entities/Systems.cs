namespace Dravik.Engine.Entities;

/// <summary>
/// An ordered list of systems, itself a system. It can place a system into any list of the same tree, named by
/// that list's class, before and after others; <see cref="CommitChanges"/> on the root puts every system there.
/// A system that fails is logged and does not stop the others.
/// </summary>
public class Systems : IInitializeSystem, IExecuteSystem, ICleanupSystem, ITearDownSystem
{
    readonly List<InsertInstructions> allInstructions = [];
    readonly List<InsertInstructions> added = [];
    readonly Faults faults = new();
    internal List<InsertInstructions> actualInstructions = [];

    readonly List<ISystem> running = [];
    IInitializeSystem[] initializeSystems = [];
    IExecuteSystem[] executeSystems = [];
    ICleanupSystem[] cleanupSystems = [];
    ITearDownSystem[] tearDownSystems = [];

    /// <summary>The systems in the order of the last commit.</summary>
    public IReadOnlyList<ISystem> Running => running;

    /// <summary>Runs the system in this list, after the one that was added before it.</summary>
    public Systems Add(ISystem system)
    {
        if (system == null)
            throw new EntityException($"Null reference sent to {GetType()}::Add", "Check for Null reference before adding systems");
        var last = added.LastOrDefault();
        var instruction = Place(system, null, last?.Type, null);
        last?.Before.Add(instruction.Type);
        added.Add(instruction);
        return this;
    }

    /// <summary>Runs the system in the list of the class <paramref name="folder"/>, or in this one, between the systems of two classes.</summary>
    public Systems Insert(ISystem system, Type? folder = null, Type? after = null, Type? before = null)
    {
        if (system == null)
            throw new EntityException($"Null reference sent to {GetType()}::Insert", "Check for Null reference before inserting systems");
        Place(system, folder, after, before);
        return this;
    }

    /// <summary>Takes out what this list has placed. A feature gets back every system that it placed elsewhere.</summary>
    public void Remove(ISystem? system)
    {
        if (system == null)
            return;
        var instruction = allInstructions.Find(known => known.System == system)
            ?? throw new EntityException($"There is no system {system.GetType()} in {GetType()},", "When removing system be sure that it exists");
        if (system is Systems feature)
            feature.TakeBackAll();
        instruction.CurrentFeature?.actualInstructions.Remove(instruction);
        allInstructions.Remove(instruction);
        added.Remove(instruction);
    }

    /// <summary>Moves every placed system into its list and orders all lists. Call it on the root.</summary>
    public virtual Systems CommitChanges()
    {
        var instructions = new List<InsertInstructions>();
        CollectInstructions(instructions);

        var classes = new HashSet<Type> { GetType() };
        foreach (var instruction in instructions)
        {
            if (!classes.Add(instruction.Type))
                throw new EntityException($"System {instruction.Type} has been added twice", "Don't add the same system twice.");
        }

        var folders = new Dictionary<Type, Systems> { [GetType()] = this };
        foreach (var instruction in instructions)
        {
            if (instruction.System is Systems feature)
                folders.Add(instruction.Type, feature);
        }
        foreach (var instruction in instructions)
        {
            if (folders.TryGetValue(instruction.TargetFeature, out var target))
                instruction.MoveTo(target);
        }

        // No list changes before the order of all is known.
        var orders = folders.Values.Select(feature => (feature, order: feature.FindOrder())).ToList();
        foreach (var (feature, order) in orders)
            feature.Use(order);
        return this;
    }

    // A running system may commit: the loops read the list again at every step.

    public virtual void Initialize()
    {
        for (var i = 0; i < initializeSystems.Length; i++)
        {
            var system = initializeSystems[i];
            try
            {
                system.Initialize();
            }
            catch (Exception e)
            {
                faults.Report(system, e);
            }
        }
    }

    public virtual void Execute()
    {
        for (var i = 0; i < executeSystems.Length; i++)
        {
            var system = executeSystems[i];
            try
            {
                system.Execute();
            }
            catch (Exception e)
            {
                faults.Report(system, e);
            }
        }
    }

    public virtual void Cleanup()
    {
        for (var i = 0; i < cleanupSystems.Length; i++)
        {
            var system = cleanupSystems[i];
            try
            {
                system.Cleanup();
            }
            catch (Exception e)
            {
                faults.Report(system, e);
            }
        }
    }

    public virtual void TearDown()
    {
        for (var i = 0; i < tearDownSystems.Length; i++)
        {
            var system = tearDownSystems[i];
            try
            {
                system.TearDown();
            }
            catch (Exception e)
            {
                faults.Report(system, e);
            }
        }
    }

    public void ActivateReactiveSystems() => ForEachReactiveSystem(system => system.Activate());

    public void DeactivateReactiveSystems() => ForEachReactiveSystem(system => system.Deactivate());

    public void ClearReactiveSystems() => ForEachReactiveSystem(system => system.Clear());

    /// <summary>Writes the tree of systems to the console, in the order in which they run.</summary>
    public void Print(int indent = 0)
    {
        Console.WriteLine(new string('\t', indent) + GetType());
        foreach (var instruction in actualInstructions)
        {
            if (instruction.System is Systems feature)
                feature.Print(indent + 1);
            else
                Console.WriteLine(new string('\t', indent + 1) + instruction.Type);
        }
    }

    /// <summary>A commit takes every system out of the running order, then puts in those that belong here now.</summary>
    protected virtual Systems AddInternal(ISystem? system)
    {
        if (system != null)
            running.Add(system);
        return this;
    }

    protected virtual void RemoveInternal(ISystem? system)
    {
        if (system != null)
            running.Remove(system);
    }

    InsertInstructions Place(ISystem system, Type? folder, Type? after, Type? before)
    {
        var instruction = new InsertInstructions(system, folder ?? GetType(), after, before, this);
        allInstructions.Add(instruction);
        if (instruction.TargetFeature == GetType())
            instruction.MoveTo(this);
        return instruction;
    }

    /// <summary>Everything placed by this list, each feature followed by what it has placed itself.</summary>
    void CollectInstructions(List<InsertInstructions> found)
    {
        foreach (var instruction in allInstructions)
        {
            found.Add(instruction);
            (instruction.System as Systems)?.CollectInstructions(found);
        }
    }

    void TakeBackAll()
    {
        for (var i = allInstructions.Count - 1; i >= 0; i--)
        {
            var instruction = allInstructions[i];
            (instruction.System as Systems)?.TakeBackAll();
            instruction.MoveTo(this);
        }
    }

    InsertInstructions[] FindOrder()
    {
        var ofClass = new Dictionary<Type, InsertInstructions>();
        foreach (var instruction in actualInstructions)
            ofClass.TryAdd(instruction.Type, instruction);

        var dependencies = actualInstructions.ToDictionary(instruction => instruction, _ => new List<InsertInstructions>());
        foreach (var instruction in actualInstructions)
        {
            foreach (var type in instruction.Before)
            {
                if (ofClass.TryGetValue(type, out var later))
                    dependencies[later].Add(instruction);
            }
            foreach (var type in instruction.After)
            {
                if (ofClass.TryGetValue(type, out var earlier))
                    dependencies[instruction].Add(earlier);
            }
        }
        return TopologySort.GetOrder(actualInstructions, instruction => dependencies[instruction]);
    }

    void Use(InsertInstructions[] order)
    {
        actualInstructions = [.. order];
        for (var i = running.Count - 1; i >= 0; i--)
            RemoveInternal(running[i]);
        foreach (var instruction in order)
            AddInternal(instruction.System);
        initializeSystems = [.. running.OfType<IInitializeSystem>()];
        executeSystems = [.. running.OfType<IExecuteSystem>()];
        cleanupSystems = [.. running.OfType<ICleanupSystem>()];
        tearDownSystems = [.. running.OfType<ITearDownSystem>()];
    }

    void ForEachReactiveSystem(Action<IReactiveSystem> action)
    {
        foreach (var system in executeSystems)
        {
            if (system is IReactiveSystem reactive)
                action(reactive);
            else
                (system as Systems)?.ForEachReactiveSystem(action);
        }
    }
}

/// <summary>The systems of one feature.</summary>
public class Feature : Systems
{
    public Feature()
    {
    }

    /// <summary>The name is for whoever reads the code: lists are known by their class.</summary>
    public Feature(string name)
    {
    }
}
