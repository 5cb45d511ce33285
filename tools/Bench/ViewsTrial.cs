using Dravik.Composition;
using Dravik.Engine.Maths;
using Dravik.Tools.Gallery;
using Dravik.Ui.Views;

namespace Dravik.Tools.Bench;

/// <summary>Opens every screen and popup as the gallery does, each as the first of its process.</summary>
sealed class ViewsTrial() : Trial("views", runs: 3)
{
    const double Budget = 50;
    const int OpeningFrames = 90, Shown = 5;

    public override IEnumerable<Figure> Run(int count)
    {
        // All get a first look, side by side. What comes near the budget is then measured with the machine to itself.
        var first = MeasureApart().AsParallel().WithDegreeOfParallelism(Math.Max(1, Environment.ProcessorCount / 3))
            .Select(view => MeasureApart(view.Name).Single()).ToList();
        var all = first.ConvertAll(view => view.Value > Budget * 0.8 && count > 1 ? Median(count, () => MeasureApart(view.Name))[0] : view);
        return all.OrderByDescending(view => view.Value).Where((view, place) => place < Shown || !view.Holds)
            .Select(view => view with { What = $"  {view.Name}", Name = $"opening_{view.Name.Replace(' ', '_')}_ms" })
            .Prepend(new($"longest logic and layout when one of {all.Count} views first opens", "opening_ms", all.Max(view => view.Value), "ms", Budget));
    }

    /// <param name="view">None asks for the names of all.</param>
    public override void Measure(string view)
    {
        HeadStart.Begin(null);
        Studio.Open(new Vector2Int(540, 960), view == "" ? TellNames : renderer => Open(renderer, view));
    }

    static void TellNames(WindowRenderer renderer)
    {
        using var visit = new Visit(renderer, new());
        visit.Until(() => visit.Contexts.app.isActiveGame);
        foreach (var view in Assets.All.Where(Sample.IsModal)) new Figure("", view.Name, 0, "").Tell();
    }

    static void Open(WindowRenderer renderer, string view)
    {
        var sample = Sample.Of(view);
        // What comes in every fifth or tenth level stays where it is.
        sample = sample with { With = FeatureSwitches.All, Level = sample.Level > 36 ? sample.Level : sample.Level + 40 };
        using var visit = new Visit(renderer, sample);
        var costs = WatchOpenings(visit, view);
        visit.Arrive();
        visit.Play();
        visit.Until(() => costs.Count > 0);
        visit.Frames(OpeningFrames);
        costs.MaxBy(cost => cost.Time).ToFigure("", view, Budget).Tell();
    }

    /// <summary>The list fills with the frames in which the view comes in. What lies behind the splash counts to the start.</summary>
    static List<Cost> WatchOpenings(Visit visit, string view)
    {
        List<Cost> costs = [];
        HashSet<GameEntity> seen = [];
        var (start, framesLeft, hasStarted) = (Cost.SoFar, 0, false);
        visit.FrameEnded += () =>
        {
            var cost = Cost.SoFar - start;
            foreach (var entity in visit.Game.GetGroup(GameMatcher.View))
                if (entity.hasAsset && entity.asset.Value == view && seen.Add(entity) && hasStarted) framesLeft = OpeningFrames;
            if (framesLeft-- > 0) costs.Add(cost);
            hasStarted = visit.Contexts.app.isGameReady;
            start = Cost.SoFar;
        };
        return costs;
    }
}
