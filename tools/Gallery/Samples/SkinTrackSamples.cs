using Dravik.Composition;
using Dravik.Meta.Chests;
using Dravik.Meta.SkinTrack;

namespace Dravik.Tools.Gallery;

static class SkinTrackSamples
{
    static Sample TrackInSets => new("Dravik LevelCompleteSkinProgressionTrackPopup")
    {
        Config = { ["Dravik.SkinsProgressionTrackMode"] = "Sets" },
        Stored = { ["Dravik.ProgressionTrack.Index"] = 4 },
        Before = visit =>
        {
            var (stops, target) = ProgressionTrack.LayOut(visit.Contexts);
            visit.Game.ReplaceProgressionTrackStops(stops, target);
            visit.Game.ReplaceProgressionTrackStatus(40, 64);
        },
    };

    static Sample TrackCoins => Track(obtained: 2, progress: 95);
    static Sample TrackSkin => Track(obtained: 1, progress: 95);
    static Sample TrackSkinWon => TrackSkin with { Then = visit => { visit.Seconds(6); visit.Click("GetSkinButton"); }, Seconds = 9 };

    static Sample ChestsClosed => new(ChestsFeature.Popup) { Options = SkinChests.Install };
    static Sample ChestsOpening => ChestsClosed with { Then = visit => visit.Click("Chest2"), Seconds = 0.48f };
    static Sample ChestsOpened => ChestsOpening with { Seconds = 3 };

    static Sample Track(int obtained, int progress) => new()
    {
        Level = 4,
        Config = { ["Dravik.SkinsProgressionTrackEnabled"] = true },
        Stored = { ["Dravik.ProgressionTrack.Index"] = obtained, ["Dravik.Skin.Progress"] = progress },
        Before = visit => visit.Game.isLevelCompleteRequested = true,
        Seconds = 7,
    };
}
