using Dravik.Engine.Scene;
using Dravik.Engine.Timing;

namespace Dravik.Engine.Drawing;

public readonly record struct MinMax(float Min, float Max)
{
    public static implicit operator MinMax(float value) => new(value, value);

    internal float Pick(Random random) => Min + (Max - Min) * random.NextSingle();
}

/// <summary>
/// Small pictures or bodies that fly, turn, shrink and fade. In the world, or on the interface when its object hangs
/// under a canvas (then lengths are canvas units).
/// </summary>
public sealed class ParticleEmitter : Component, IEffect, IUpdated
{
    static readonly Random random = new(1);
    static readonly Material plain = new();

    struct Particle
    {
        public Vector3 Place, Speed, Axis;
        public float Age, Life, Size, Turn, Spin;
        public Color Color;
    }

    readonly List<Particle> particles = [];
    Stage? stage;
    float emittingFor = -1, owed, waiting;

    /// <summary>A picture turned to the camera, or a mesh. None draws a small rounded square.</summary>
    public Picture? Picture { get; set; }
    public Mesh? Mesh { get; set; }
    public Material? Material { get; set; }

    public float PerSecond { get; set; }
    public int Burst { get; set; }

    /// <summary>How long it emits after a play; 0 is the burst alone, and the largest number has no end.</summary>
    public float Seconds { get; set; }
    public bool PlaysAtStart { get; set; } = true;

    /// <summary>Seconds from a play until it begins.</summary>
    public float Delay { get; set; }

    public MinMax Life { get; set; } = 1;
    public MinMax Speed { get; set; } = 1;
    public MinMax Size { get; set; } = 0.2f;
    public MinMax Spin { get; set; } = 0;

    /// <summary>Half the angle, in degrees, of the cone around the object's up axis.</summary>
    public float Spread { get; set; } = 30;

    /// <summary>Half the size of the box in which particles begin. On the interface it lies around the object's rectangle.</summary>
    public Vector3 Area { get; set; }
    public float Gravity { get; set; }

    /// <summary>Share of the speed lost in a second.</summary>
    public float Drag { get; set; }
    public IReadOnlyList<Color> Colors { get; set; } = [Color.White];
    public Curve SizeOverLife { get; set; } = Curve.Constant(1);
    public Curve AlphaOverLife { get; set; } = Curve.Line(0, 1, 1, 0);

    /// <summary>Particles stay where they are when the object moves.</summary>
    public bool InWorldSpace { get; set; } = true;
    public bool IgnoresTimeScale { get; set; }

    /// <summary>How fast its own time runs.</summary>
    public float SimulationSpeed { get; set; } = 1;

    public bool IsPlaying => waiting > 0 || emittingFor >= 0 || particles.Count > 0;

    public void Play()
    {
        waiting = Delay;
        if (waiting <= 0) Begin();
    }

    public void Stop(bool clear = false)
    {
        (waiting, emittingFor) = (0, -1);
        if (clear) particles.Clear();
    }

    public void Emit(int count)
    {
        for (var i = 0; i < count; i++) particles.Add(Make());
    }

    protected override void OnEnabled() => (stage = Stage.Of(Transform)).Effects.Add(this);

    protected override void OnStarted()
    {
        if (PlaysAtStart) Play();
    }

    /// <summary>One without an end goes on when it is seen again.</summary>
    protected override void OnDisabled()
    {
        stage?.Effects.Remove(this);
        particles.Clear();
        if (Seconds < float.MaxValue) Stop();
    }

    void IUpdated.Update()
    {
        var delta = SimulationSpeed * (IgnoresTimeScale ? Clock.UnscaledDeltaTime : Clock.DeltaTime);
        if (particles.Count > 0 && Transform is RectTransform) Ui.Interface.NeedsDrawing = true;
        Move(delta);
        if (waiting > 0)
        {
            waiting -= delta;
            if (waiting <= 0) Begin();
            return;
        }
        if (emittingFor < 0) return;
        owed += MathF.Min(delta, Seconds - emittingFor) * PerSecond;
        Emit((int)owed);
        owed -= (int)owed;
        emittingFor += delta;
        if (emittingFor >= Seconds) emittingFor = -1;
    }

    void Begin()
    {
        (emittingFor, owed) = (0, 0);
        Emit(Burst);
        if (Seconds <= 0) emittingFor = -1;
    }

    void Move(float delta)
    {
        var kept = MathF.Pow(1 - Math.Clamp(Drag, 0, 1), delta);
        var fall = new Vector3(0, Gravity * delta * (InWorldSpace ? Scale : 1), 0);
        var alive = 0;
        for (var i = 0; i < particles.Count; i++)
        {
            var particle = particles[i];
            particle.Age += delta;
            if (particle.Age >= particle.Life) continue;
            particle.Speed = particle.Speed * kept - fall;
            particle.Place += particle.Speed * delta;
            particle.Turn += particle.Spin * delta;
            particles[alive++] = particle;
        }
        particles.RemoveRange(alive, particles.Count - alive);
    }

    Particle Make()
    {
        var (around, off) = (random.NextSingle() * MathF.Tau, MathF.Sqrt(random.NextSingle()) * Spread * Rotations.Radians);
        var isFlat = Transform is RectTransform;
        var direction = isFlat
            ? new Vector3(MathF.Sin(off * MathF.Sign(around - MathF.PI)), MathF.Cos(off), 0)
            : new Vector3(MathF.Sin(off) * MathF.Cos(around), MathF.Cos(off), MathF.Sin(off) * MathF.Sin(around));
        var area = isFlat ? Area + new Vector3(Rect.LocalRect.Size / 2, 0) : Area;
        var place = area * new Vector3(Half(), Half(), Half());
        if (InWorldSpace) (place, direction) = (Transform.ToWorld(place), Transform.DirectionToWorld(direction));
        var scale = InWorldSpace ? Scale : 1;
        return new()
        {
            Place = place,
            Speed = direction * Speed.Pick(random) * scale,
            Axis = Vector3.Normalize(new(Half(), Half(), Half() + 1.5f)),
            Life = MathF.Max(Life.Pick(random), 1e-3f),
            Size = Size.Pick(random) * scale,
            Turn = Spin == default ? 0 : random.NextSingle() * 360,
            Spin = Spin.Pick(random) * (random.Next(2) * 2 - 1),
            Color = Colors.Count == 0 ? Color.White : Colors[random.Next(Colors.Count)],
        };

        static float Half() => random.NextSingle() * 2 - 1;
    }

    /// <summary>Lengths are in the units of the object, which under a canvas are not pixels.</summary>
    float Scale => Transform.WorldScale.X;

    (Vector3 Place, float Size, Color Color) Look(in Particle particle)
    {
        var share = particle.Age / particle.Life;
        var size = particle.Size * SizeOverLife.Evaluate(share);
        var color = particle.Color with { A = particle.Color.A * Math.Clamp(AlphaOverLife.Evaluate(share), 0, 1) };
        return InWorldSpace ? (particle.Place, size, color) : (Transform.ToWorld(particle.Place), size * Scale, color);
    }

    void IEffect.Draw(Stage stage, FlatDrawing drawing)
    {
        if (particles.Count == 0 || Transform is RectTransform) return;
        var texture = Picture == null ? WorldPictures.Confetti : WorldPictures.TextureOf(Picture);
        foreach (ref readonly var particle in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(particles))
        {
            var (place, size, color) = Look(particle);
            if (Mesh != null)
            {
                var pose = Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromQuaternion(Rotations.About(particle.Axis, particle.Turn));
                pose.Translation = place;
                var material = Material ?? plain;
                stage.BatchOf(Mesh, material, material.IsTransparent || color.A < 1).AddPassing(new(pose, color, 0, 0));
                continue;
            }
            var (sin, cos) = MathF.SinCos(particle.Turn * Rotations.Radians);
            drawing.Add(texture, place,
                (drawing.Right * cos + drawing.Up * sin) * size / 2, (drawing.Up * cos - drawing.Right * sin) * size * Thinness(particle) / 2, color);
        }
    }

    /// <summary>Paper that tumbles: it turns in the picture and now and then shows its edge.</summary>
    float Thinness(in Particle particle) =>
        Spin == default ? 1 : 0.25f + 0.75f * MathF.Abs(MathF.Cos(particle.Turn * 2.3f * Rotations.Radians));

    /// <summary>As pieces of the interface, at its object's place in the tree.</summary>
    internal void Draw(List<Quad> quads, float alpha, Rect? clip)
    {
        if (particles.Count == 0) return;
        var texture = Picture == null ? WorldPictures.Confetti : WorldPictures.TextureOf(Picture);
        foreach (ref readonly var particle in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(particles))
        {
            var (place, size, color) = Look(particle);
            var (sin, cos) = MathF.SinCos(particle.Turn * Rotations.Radians);
            var (right, up) = (new Vector2(cos, sin) * size / 2, new Vector2(-sin, cos) * size * Thinness(particle) / 2);
            var center = new Vector2(place.X, place.Y);
            quads.Add(new(texture, center - right - up, center - right + up, center + right + up, center + right - up,
                new(0, 0, 1, 1), color with { A = color.A * alpha }, clip));
        }
    }
}
