using Dravik.Engine.Drawing;
using Dravik.Engine.Scene;
using Dravik.Engine.Timing;

namespace Dravik.Puzzle.Effects;

/// <summary>
/// A glow around the block that moved last, and a short echo around the one that was knocked last. One of these stands in
/// the scene, and lights whatever is made of its <see cref="Material"/>.
/// </summary>
public sealed class Emission : Component, IUpdated
{
    const float EchoLength = 1 / 16f, EchoSpeed = 8, EchoStrength = 0.25f;

    static readonly PerRun<Emission?> current = new();

    /// <summary>Of a glow, in seconds.</summary>
    public float Duration = 1.2f;

    /// <summary>How fast the brightness follows, a second.</summary>
    public float Inertia = 10;

    readonly Light glow = new("_EmissionCenter", "_Size", "_Brightness"), echo = new("_EchoCenter", "_EchoSize", "_EchoBrightness");

    public static Material Material { get; } = new("glowing");

    public static void SetEmission(Transform lit, Vector3 size, Vector3 offset) =>
        current.Value?.glow.Start(lit, size, offset, current.Value.Duration);

    public static void SetEcho(Transform lit, Vector3 size, Vector3 offset) =>
        current.Value?.echo.Start(lit, size, offset, current.Value.Duration * EchoLength);

    public void Update()
    {
        glow.Update(Inertia, strength: 1);
        echo.Update(Inertia * EchoSpeed, EchoStrength);
    }

    protected override void OnCreated() => current.Value = this;

    protected override void OnDestroyed()
    {
        if (current.Value == this) Material.Numbers.Clear();
    }

    /// <summary>As bright as it has seconds left.</summary>
    sealed class Light(string centerName, string sizeName, string brightnessName)
    {
        Transform? lit;
        Vector3 offset;
        double end;
        float brightness;

        public void Start(Transform lit, Vector3 size, Vector3 offset, float duration)
        {
            (this.lit, this.offset, end) = (lit, offset, Clock.Time + duration);
            Material.Numbers[sizeName] = new(size, 0);
        }

        public void Update(float speed, float strength)
        {
            var left = (float)Math.Max(0, end - Clock.Time);
            brightness += (left - brightness) * Math.Clamp(speed * Clock.DeltaTime, 0, 1);
            if (lit is { SceneObject.IsAlive: true }) Material.Numbers[centerName] = new(lit.Position + offset, 0);
            Material.Numbers[brightnessName] = new(brightness * strength);
        }
    }
}

/// <summary>Draws the <see cref="Emission"/> to its block.</summary>
public sealed class Emitter : BlockBehaviour, IMoveListener, IInvalidMoveListener, IBumpListener
{
    /// <summary>In the block's own frame.</summary>
    public Vector3 Offset, Size = Vector3.One;

    Vector3 OrientedOffset => Transform.Rotation.Rotate(Offset);

    Vector3 OrientedSize => Vector3.Abs(Transform.Rotation.Rotate(Size));

    public void OnMove(GameEntity entity, Vector3 throughPoint) => Glow();

    public void OnInvalidMove(GameEntity entity, Vector3 value) => Glow();

    public void OnBump(GameEntity entity, Vector3 direction) => Echo();

    protected override void AddListeners(GameEntity block)
    {
        block.AddMoveListener(this);
        block.AddInvalidMoveListener(this);
        block.AddBumpListener(this);
    }

    protected override void RemoveListeners(GameEntity block)
    {
        block.RemoveMoveListener(this);
        block.RemoveInvalidMoveListener(this);
        block.RemoveBumpListener(this);
    }

    void Glow()
    {
        Emission.SetEmission(Transform, OrientedSize, OrientedOffset);
        Echo();
    }

    void Echo() => Emission.SetEcho(Transform, OrientedSize, OrientedOffset);
}
