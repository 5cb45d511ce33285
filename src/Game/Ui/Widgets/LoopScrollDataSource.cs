namespace Dravik.Ui.Widgets;

/// <summary>An entry of a list that is used again for other entities as the list scrolls.</summary>
public interface ICell
{
    void Setup(Contexts contexts, GameEntity entity);
}

public abstract class LoopScrollDataSource
{
    public abstract void ProvideData(ICell cell, int idx);
}

public sealed class LoopScrollArrayEntitySource(GameEntity[] objectsToFill) : LoopScrollDataSource
{
    public int Count => objectsToFill.Length;

    public GameEntity this[int i] => objectsToFill[i];

    public override void ProvideData(ICell cell, int idx) => cell.Setup(Contexts.sharedInstance, this[idx]);
}
