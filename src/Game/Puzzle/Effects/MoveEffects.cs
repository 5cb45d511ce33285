using Dravik.Engine.Assets;
using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;

namespace Dravik.Puzzle.Effects;

/// <summary>Hangs something on its block each time that it sets off.</summary>
public abstract class MoveEffect : BlockBehaviour, IMoveListener
{
    /// <summary>In the block's own frame.</summary>
    public Vector3 Offset;

    public abstract void OnMove(GameEntity entity, Vector3 throughPoint);

    protected override void AddListeners(GameEntity block) => block.AddMoveListener(this);

    protected override void RemoveListeners(GameEntity block) => block.RemoveMoveListener(this);

    protected SceneObject Spawn(Blueprint asset, Vector3 facing)
    {
        var made = asset.Instantiate(Transform);
        (made.Transform.LocalPosition, made.Transform.LocalRotation) = (Offset, Rotations.Look(facing));
        return made;
    }
}

/// <summary>A blast out of the block's back.</summary>
public sealed class RocketEngine : MoveEffect
{
    public Blueprint Blast;

    public override void OnMove(GameEntity entity, Vector3 throughPoint) => Spawn(Blast, -Vector3.UnitZ);
}

/// <summary>A streak in the block's colour.</summary>
public sealed class Trail : MoveEffect
{
    /// <summary>Has a renderer and a <see cref="TrailAnimation"/>.</summary>
    public Blueprint Asset;

    /// <summary>One cell long, behind the origin.</summary>
    public Mesh TrailMesh;

    public override void OnMove(GameEntity entity, Vector3 throughPoint)
    {
        var color = SceneObject.GetInChildren<MeshRenderer>()?.Color ?? Color.White;
        var trail = Spawn(Asset, Vector3.UnitZ);
        var renderer = trail.Get<MeshRenderer>()!;
        (renderer.Mesh, renderer.Color) = (TrailMesh, color.WithAlpha(renderer.Color.A));
        trail.Get<TrailAnimation>()!.MoveOut = entity.isMovedOut;
    }
}

/// <summary>Behind a block that leaves, a trail grows without end; behind any other it follows its curve.</summary>
public sealed class TrailAnimation : Component, IUpdated
{
    public bool MoveOut;

    /// <summary>The length over the seconds.</summary>
    public Curve Curve = Curve.Linear;

    /// <summary>Cells a second.</summary>
    public float Growth;

    float length, age;

    public void Update()
    {
        Transform.LocalScale = new(1, 1, length);
        age += Clock.DeltaTime;
        length = MoveOut ? length + Growth * Clock.DeltaTime : Curve.Evaluate(age);
    }
}

/// <summary>A spot of light that shrinks away.</summary>
public sealed class FadingLight : Component, IUpdated
{
    public float Speed = 1;

    public void Update() => Transform.LocalScale *= 1 - Math.Clamp(Clock.DeltaTime * Speed, 0, 1);
}

public sealed class SelfdestrucktTimer : Component, IUpdated
{
    public float TimeLimit = 5;

    float clock;

    public void Update()
    {
        clock += Clock.DeltaTime;
        if (clock > TimeLimit) SceneObject.Destroy();
    }
}
