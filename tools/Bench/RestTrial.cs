namespace Dravik.Tools.Bench;

/// <summary>A level of 1,000 blocks beside the least that could show them: a bare draw, and a window with nothing in it.</summary>
sealed class RestTrial() : Trial("rest", runs: 1)
{
    const int Blocks = 1000, Rounds = 120;
    const string Bare = "bare";

    static double Memory => Process.GetCurrentProcess().WorkingSet64 / 1048576.0;

    public override IEnumerable<Figure> Run(int count)
    {
        var (figures, window) = (MeasureApart(), MeasureApart(Bare).Single());
        var memory = figures[^1];
        // Without a graphics card the driver's textures lie in the program's own heap: 54 or 82 MB for the same level.
        return [.. figures, window, new("  above the bare window", "memory_above_mb", memory.Value - window.Value, "MB", 170)];
    }

    public override void Measure(string subject)
    {
        if (subject == Bare) Sitting.Open(new Nothing(), new("Nothing") { IsMute = true }, MeasureWindow);
        else LargeLevel.Play(Blocks, MeasureLevel);
    }

    /// <summary>What it holds is the runtime's and the graphics driver's. A driver without a graphics card takes more than the game.</summary>
    static void MeasureWindow(Sitting sitting)
    {
        sitting.Frames(30);
        new Figure("  a bare window takes", "bare_window_mb", Memory, "MB").Tell();
    }

    static void MeasureLevel(Sitting sitting)
    {
        var flying = sitting.Frames(30);
        sitting.Settle();
        sitting.Linger(seconds: 20);
        // In turns, so that both meet the same machine.
        var rounds = Enumerable.Range(0, Rounds).Select(_ => (Frame: sitting.Frame(), Bare: sitting.BareDraw(), Memory)).ToList();
        new Figure("bare draw of 1,000 blocks", "bare_ms", rounds.Median(round => round.Bare), "ms").Tell();
        new Figure("whole frame at rest, 1,000 blocks", "frame_1000_ms", rounds.Median(round => round.Frame.Whole), "ms").Tell();
        new Figure("  times the bare draw", "frame_to_bare", rounds.Median(round => round.Frame.Whole / round.Bare), "x", 1.15).Tell();
        new Figure("  its logic", "logic_ms", rounds.Median(round => round.Frame.Logic.Time), "ms", 0.5).Tell();
        new Figure("logic while 1,000 blocks fly in", "fly_in_logic_ms", flying.Median(cost => cost.Time), "ms", 2).Tell();
        new Figure("memory in a level of 1,000 blocks", "memory_mb", rounds.Median(round => round.Memory), "MB").Tell();
    }

    sealed class Nothing : IProgram
    {
        public void Start() { }

        public void Frame() { }

        public void Pause(bool paused) { }

        public void Quit() { }
    }
}
