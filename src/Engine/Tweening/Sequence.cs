namespace Dravik.Engine.Tweening;

/// <summary>Tweens, pauses and callbacks on one time line. It can grow until its first update.</summary>
public sealed class Sequence : Tween
{
    /// <summary>At the end of what is there.</summary>
    public Sequence Append(Tween tween) => throw new NotImplementedException();

    /// <summary>Beside the tween inserted last.</summary>
    public Sequence Join(Tween tween) => throw new NotImplementedException();
    public Sequence Insert(float time, Tween tween) => throw new NotImplementedException();
    public Sequence Prepend(Tween tween) => throw new NotImplementedException();
    public Sequence AppendInterval(float seconds) => throw new NotImplementedException();
    public Sequence PrependInterval(float seconds) => throw new NotImplementedException();
    public Sequence AppendCallback(Action callback) => throw new NotImplementedException();
    public Sequence InsertCallback(float time, Action callback) => throw new NotImplementedException();
}
