/*
 * Holds three independent components that show the state of the race. The timer polls in every
 * late update but writes its tag only when the shown minute changes. The medal reads the player's
 * rank once on each enabling. The bar background listens for a difficulty being set or removed,
 * and repaints itself in Setup on each of these events and on enabling.
 */
using Dravik.Engine.Scene;
using Dravik.Ui.Texts;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Events.Race.Views;

/// <summary>The time that the race has left, on red once it is up.</summary>
public sealed class DailyRaceTimer : Component, ILateUpdated
{
    /// <summary>
    /// Lies below zero, so it can't be mistaken for a last minute that still runs and counts as 0.
    /// </summary>
    const int Expired = -1;

    public Tag Timer;

    /// <summary>
    /// Null until the first write, so the first update with a configuration always writes.
    /// </summary>
    int? written;

    /// <summary>
    /// Takes the hour and minute parts of the span, which suits spans below a day: 90 minutes give
    /// 1h 30m.
    /// </summary>
    public static string FormatTime(TimeSpan left) => FormattableString.Invariant($"{left.Hours}h {left.Minutes}m");

    public void LateUpdate()
    {
        var contexts = Contexts.sharedInstance;
        if (!contexts.config.hasDailyRaceConfig) return;
        // Stays one minute below the full length. With 1440 minutes configured the tag begins at
        // 23h 59m, where a whole day would have an hour part of 0.
        var most = contexts.config.dailyRace.DailyRaceDurationMinutes - 1;
        // Before the start the cap itself is shown. While the race runs, the cast drops the broken
        // minute, so 59.9 minutes read as 59.
        var minutes = !contexts.game.hasDailyRaceStartTime ? most
            : DailyRaceService.IsTimeUp ? Expired
            : (int)Math.Min(most, DailyRaceService.TimeLeft.TotalMinutes);
        if (written == minutes) return;
        written = minutes;
        Timer.Color = minutes == Expired ? Palette.Red : Palette.Green;
        Write(minutes == Expired ? "00h 00m" : FormatTime(TimeSpan.FromMinutes(minutes)));
    }

    void Write(string time) => Timer.Label.Localize(texts => texts.Time(time));
}

/// <summary>The medal of the place that the player has when it appears.</summary>
public sealed class DailyRaceButton : Component
{
    public UiImage BadgeImage;

    protected override void OnEnabled()
    {
        // Without a player entity, or before it has a rank, the image keeps the sprite it was
        // built with.
        if (Contexts.sharedInstance.game.dailyRaceSelfEntity is { hasDailyRaceRank: true } self) BadgeImage.Sprite = RaceLooks.Medal(self.dailyRaceRank.Value);
    }
}

/// <summary>Gives the track the colour of the race's difficulty, and writes the goal at its end.</summary>
public sealed class DailyRaceDifficultiesBarBackground : Component, IAnyDailyRaceDifficultyListener, IAnyDailyRaceDifficultyRemovedListener
{
    public UiImage Track;
    public Tag Goal;

    GameEntity? listener;

    public void OnAnyDailyRaceDifficulty(GameEntity entity, int value) => Setup();

    public void OnAnyDailyRaceDifficultyRemoved(GameEntity entity) => Setup();

    protected override void OnEnabled()
    {
        listener = Contexts.sharedInstance.game.CreateListenerEntity(this);
        listener.AddAnyDailyRaceDifficultyListener(this);
        listener.AddAnyDailyRaceDifficultyRemovedListener(this);
        // Catches up with a difficulty that was set or removed while the component was off.
        Setup();
    }

    protected override void OnDisabled()
    {
        listener?.DestroyListenerEntity(this);
        listener = null;
    }

    void Setup()
    {
        if (!Contexts.sharedInstance.config.hasDailyRaceConfig) return;
        var difficulty = DailyRaceService.Difficulty;
        // A null difficulty makes this comparison false, so it isn't reported, and it gets blue
        // below. A difficulty of 3 is reported and then clamped to the last colour, red.
        if (difficulty >= RaceLooks.Difficulties.Length)
            Log.Warn($"Daily race Difficulty {difficulty} out of range of assigned objects --> using last object entry instead");
        Goal.Color = difficulty is { } chosen ? RaceLooks.Difficulties.GetAtIndexClamped(chosen) : Palette.Blue;
        Goal.Show(DailyRaceService.GetGoalLevels().ToText());
        // Mixed from the goal's colour, so it has to come after that has been set.
        Track.Color = Color.Lerp(Goal.Color, Palette.White, 0.6f);
    }
}
