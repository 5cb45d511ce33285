namespace Dravik.Engine.Entities;

/// <summary>Where one system belongs.</summary>
public sealed class InsertInstructions(ISystem system, Type targetFeature, Type? after, Type? before, Systems origin)
{
    public ISystem System { get; } = system;
    public Type Type { get; } = system.GetType();
    public Systems OriginFeature { get; } = origin;
    public Type TargetFeature { get; } = targetFeature;
    public List<Type> After { get; } = after == null ? [] : [after];
    public List<Type> Before { get; } = before == null ? [] : [before];

    /// <summary>The list that runs the system; none while it waits for its target.</summary>
    public Systems? CurrentFeature { get; private set; }

    internal void MoveTo(Systems feature)
    {
        if (CurrentFeature == feature)
            return;
        var wasElsewhere = CurrentFeature != null;
        CurrentFeature?.actualInstructions.Remove(this);
        feature.actualInstructions.Add(this);
        CurrentFeature = feature;

        // Taken back from a foreign list, it must not go on collecting; on its way there again, it must.
        if (!wasElsewhere || System is not IReactiveSystem reactive)
            return;
        if (feature == OriginFeature)
            reactive.Deactivate();
        else
            reactive.Activate();
    }

    public override string ToString() => Type.ToString();
}
