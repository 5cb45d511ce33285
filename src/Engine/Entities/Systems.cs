namespace Dravik.Engine.Entities;

/// <summary>
/// An ordered list of systems, itself a system. It can place a system into any list of the same tree, named by
/// that list's class, before and after others; <see cref="CommitChanges"/> on the root puts every system there.
/// A system that fails is logged and does not stop the others.
/// </summary>
public class Systems : IInitializeSystem, IExecuteSystem, ICleanupSystem, ITearDownSystem
{
    private readonly List<InsertInstructions> _allInstructions = [];
    private readonly List<InsertInstructions> _added = [];
    private readonly Faults _faults = new();
    private List<InsertInstructions> _actualInstructions = [];

    private IInitializeSystem[] _initializeSystems = [];
    private IExecuteSystem[] _executeSystems = [];
    private ICleanupSystem[] _cleanupSystems = [];
    private ITearDownSystem[] _tearDownSystems = [];

    /// <summary>Runs the system in this list, after the one that was added before it.</summary>
    public Systems Add(ISystem system)
    {
        if (system == null)
            throw new EntityException($"Null reference sent to {GetType()}::Add", "Check for Null reference before adding systems");
        var last = _added.LastOrDefault();
        var instruction = Place(system, null, last?.Type, null);
        last?.Before.Add(instruction.Type);
        _added.Add(instruction);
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
        var instruction = _allInstructions.Find(known => known.System == system)
            ?? throw new EntityException($"There is no system {system.GetType()} in {GetType()},", "When removing system be sure that it exists");
        if (system is Systems feature)
            feature.TakeBackAll();
        instruction.CurrentFeature?._actualInstructions.Remove(instruction);
        _allInstructions.Remove(instruction);
        _added.Remove(instruction);
    }

    /// <summary>Moves every placed system into its list and orders all lists. Call it on the root.</summary>
    public Systems CommitChanges()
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

    public void Initialize()
    {
        for (var i = 0; i < _initializeSystems.Length; i++)
        {
            var system = _initializeSystems[i];
            try
            {
                system.Initialize();
            }
            catch (Exception e)
            {
                _faults.Report(system, e);
            }
        }
    }

    public void Execute()
    {
        for (var i = 0; i < _executeSystems.Length; i++)
        {
            var system = _executeSystems[i];
            try
            {
                system.Execute();
            }
            catch (Exception e)
            {
                _faults.Report(system, e);
            }
        }
    }

    public void Cleanup()
    {
        for (var i = 0; i < _cleanupSystems.Length; i++)
        {
            var system = _cleanupSystems[i];
            try
            {
                system.Cleanup();
            }
            catch (Exception e)
            {
                _faults.Report(system, e);
            }
        }
    }

    public void TearDown()
    {
        for (var i = 0; i < _tearDownSystems.Length; i++)
        {
            var system = _tearDownSystems[i];
            try
            {
                system.TearDown();
            }
            catch (Exception e)
            {
                _faults.Report(system, e);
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
        foreach (var instruction in _actualInstructions)
        {
            if (instruction.System is Systems feature)
                feature.Print(indent + 1);
            else
                Console.WriteLine(new string('\t', indent + 1) + instruction.Type);
        }
    }

    private InsertInstructions Place(ISystem system, Type? folder, Type? after, Type? before)
    {
        var instruction = new InsertInstructions(system, folder ?? GetType(), after, before, this);
        _allInstructions.Add(instruction);
        if (instruction.TargetFeature == GetType())
            instruction.MoveTo(this);
        return instruction;
    }

    /// <summary>Everything placed by this list, each feature followed by what it has placed itself.</summary>
    private void CollectInstructions(List<InsertInstructions> found)
    {
        foreach (var instruction in _allInstructions)
        {
            found.Add(instruction);
            (instruction.System as Systems)?.CollectInstructions(found);
        }
    }

    private void TakeBackAll()
    {
        for (var i = _allInstructions.Count - 1; i >= 0; i--)
        {
            var instruction = _allInstructions[i];
            (instruction.System as Systems)?.TakeBackAll();
            instruction.MoveTo(this);
        }
    }

    private InsertInstructions[] FindOrder()
    {
        var ofClass = new Dictionary<Type, InsertInstructions>();
        foreach (var instruction in _actualInstructions)
            ofClass.TryAdd(instruction.Type, instruction);

        var dependencies = _actualInstructions.ToDictionary(instruction => instruction, _ => new List<InsertInstructions>());
        foreach (var instruction in _actualInstructions)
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
        return TopologySort.GetOrder(_actualInstructions, instruction => dependencies[instruction]);
    }

    private void Use(InsertInstructions[] order)
    {
        _actualInstructions = [.. order];
        var systems = order.Select(instruction => instruction.System).ToList();
        _initializeSystems = [.. systems.OfType<IInitializeSystem>()];
        _executeSystems = [.. systems.OfType<IExecuteSystem>()];
        _cleanupSystems = [.. systems.OfType<ICleanupSystem>()];
        _tearDownSystems = [.. systems.OfType<ITearDownSystem>()];
    }

    private void ForEachReactiveSystem(Action<IReactiveSystem> action)
    {
        foreach (var system in _executeSystems)
        {
            if (system is IReactiveSystem reactive)
                action(reactive);
            else
                (system as Systems)?.ForEachReactiveSystem(action);
        }
    }

    /// <summary>Where one system belongs.</summary>
    private sealed class InsertInstructions(ISystem system, Type targetFeature, Type? after, Type? before, Systems origin)
    {
        public ISystem System { get; } = system;
        public Type Type { get; } = system.GetType();
        public Type TargetFeature { get; } = targetFeature;
        public List<Type> After { get; } = after == null ? [] : [after];
        public List<Type> Before { get; } = before == null ? [] : [before];

        /// <summary>The list that runs the system; none while it waits for its target.</summary>
        public Systems? CurrentFeature { get; private set; }

        public void MoveTo(Systems feature)
        {
            if (CurrentFeature == feature)
                return;
            var wasElsewhere = CurrentFeature != null;
            CurrentFeature?._actualInstructions.Remove(this);
            feature._actualInstructions.Add(this);
            CurrentFeature = feature;

            // Taken back from a foreign list, it must not go on collecting; on its way there again, it must.
            if (!wasElsewhere || System is not IReactiveSystem reactive)
                return;
            if (feature == origin)
                reactive.Deactivate();
            else
                reactive.Activate();
        }

        public override string ToString() => Type.ToString();
    }
}

/// <summary>The systems of one feature.</summary>
public class Feature : Systems;
