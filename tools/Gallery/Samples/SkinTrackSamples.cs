using Dravik.App.Audio;
using Dravik.Composition;
using Dravik.Engine.Playback;
using Dravik.Meta.Chests;

namespace Dravik.Tools.Gallery;

static class SkinTrackSamples
{
    static Sample TrackStart => Track(obtained: 0, progress: 20);
    static Sample TrackCoins => Track(obtained: 2, progress: 95);
    static Sample TrackSkin => Track(obtained: 1, progress: 95);
    static Sample TrackSkinWon => TrackSkin with { Then = visit => { visit.Seconds(6); visit.Click("GetSkinButton"); }, Seconds = 9 };

    static Sample Chests => new(ChestsFeature.Popup) { Options = SkinChests.Install };
    static Sample ChestsOpening => Chests with { Then = visit => visit.Click("Chest2"), Seconds = 0.48f };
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
