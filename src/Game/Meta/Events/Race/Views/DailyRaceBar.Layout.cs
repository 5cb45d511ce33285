/*
 * Builds the in-game race bar and hands its parts to DailyRaceBarView, which moves the markers and
 * fills in the prize. Length and RankOffset serve both the track's size here and the view's marker
 * positions, so the two stay in step.
 */
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;
using Dravik.Ui.Themes;
using Dravik.Ui.Widgets;

namespace Dravik.Meta.Events.Race.Views;

public static class DailyRaceBarLayout
{
    const float Width = 500, Height = 72, Start = 38, Length = 200, RankOffset = 40;

    /// <summary>It takes no room while there is no race.</summary>
    public static DailyRaceBarView RaceBar(this Box box)
    {
        var whole = box.Area(Width, Height + 32);
        var view = whole.SceneObject.Add<DailyRaceBarView>().Named("DailyRaceInGameBar");
        (view.BarLength, view.RankOffset, view.CanvasGroup) = (Length, RankOffset, whole.SceneObject.Add<CanvasGroup>());
        view.Button = whole.BareButton(Width, Height).At(0.5f, 1).Named("RaceButton");

        var face = Box.On(view.Button.Face);
        face.Layer("Plate", Shapes.FloatingPill);
        // Comes to 200 + 5 * 40 + 20 = 420. A leader at the goal stands at 200 + 4 * 40 = 360,
        // which leaves room for the marker's half width.
        var track = face.Area(Length + Racers.Count * RankOffset + 20, 14);
        track.Rect.At(0, 0.5f, Start);
        var background = track.SceneObject.Add<DailyRaceDifficultiesBarBackground>();
        background.Track = track.Layer("Track", Shapes.Pill);
        background.Goal = track.Tag(Palette.Blue, height: 46).Hanging(1, 0.5f);
        // One for each rival, as the view takes the next image for every racer but the player.
        view.OtherPlayerImages = [.. Enumerable.Range(0, Racers.Count - 1).Select(_ => track.Marker(36))];
        view.PlayerImage = track.Marker(46).Named("PlayerMarker");
        Box.On(view.PlayerImage).Layer("Ring", Shapes.Rim, Palette.Green).Rect.AddRectOffsets(new(-3));

        view.RewardLabel = face.Tag(Palette.White, "Coin", 46).Hanging(0, 0, 100, -12).Label;
        face.RaceTimer(46).Hanging(1, 0, -100, -12);
        return view.TakingRoomWhileSeen();
    }

    static UiImage Marker(this Box track, float size)
    {
        var marker = track.Picture(RaceLooks.Medal(0), size).At(0, 0.5f);
        // Centred, so that markers of 36 and 46 given the same position share one middle.
        marker.Rect.Pivot = new(0.5f);
        return marker;
    }
}
