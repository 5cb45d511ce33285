/*
 * Poses gift boxes among the blocks, offered, tapped and opened, and the gift of the level meter.
 * The steps build on each other: Collect marks a box, Earn takes the offer and waits until the box
 * can be opened, and Tap calls Earn before it clicks the box.
 */
using Dravik.Meta.GiftBoxes;
using Dravik.Meta.GiftBoxes.Progress;
using Dravik.Meta.Modes;

namespace Dravik.Tools.Gallery;

static class GiftSamples
{
    static Sample GiftAmongBlocks => new() { Level = 10, With = ["GiftBoxes"] };
    static Sample GiftOffer => GiftAmongBlocks with { Before = Collect, Seconds = 5 };
    static Sample GiftOpenable => GiftAmongBlocks with { Before = Collect, Then = Earn, Seconds = 2 };
    static Sample GiftAfterOneClick => GiftOpenable with { Then = visit => Tap(visit, 1) };
    static Sample GiftAfterTwoClicks => GiftOpenable with { Then = visit => Tap(visit, 2) };
    static Sample GiftBursting => GiftOpened with { Seconds = 0.7f };
    static Sample GiftMeter => new("Dravik LevelCompleteGiftboxPopup") { Stored = { ["GiftBox.Progress"] = 30 } };
    static Sample GiftOfMeter => new(ProgressGift.Popup);
    static Sample GiftOfMeterOpened => GiftOfMeter with { Then = visit => visit.Click("GetGiftFreeButton"), Seconds = 5 };

    /// <summary>
    /// The mode starts in Before, and the box is collected only 5 seconds into Then, when the
    /// layers stand.
    /// </summary>
    static Sample GiftInEndless => new()
    {
        Level = 16,
        With = ["GiftBoxes", "Endless"],
        Config = { ["Dravik GiftBoxConfig.EndlessLayerStart"] = 1 },
        Before = _ => EndlessService.StartEndlessMode(),
        Then = visit =>
        {
            visit.Seconds(5);
            Collect(visit);
        },
    };

    static Sample GiftOpened => GiftOffer with
    {
        Then = visit => Tap(visit, 3),
    };

    /// <summary>
    /// First throws where the level has no box, so the sample needs GiftBoxes among its features.
    /// </summary>
    static void Collect(Visit visit) => GiftBoxService.GetGiftBoxes(visit.Game).First().isGiftBoxToCollect = true;

    static void Tap(Visit visit, int times)
    {
        Earn(visit);
        for (var tap = 0; tap < times; tap++) visit.Click("BoxButton");
    }

    /// <summary>
    /// Relies on Collect having run, as the entity asked for below is the marked box.
    /// </summary>
    static void Earn(Visit visit)
    {
        visit.Seconds(3);
        visit.Click("GetGiftButton");
        // Waits for the state rather than a fixed time, because a box clicked before it is
        // openable wouldn't count the taps.
        visit.Until(() => visit.Game.giftBoxToCollectEntity!.isOpenable);
        visit.Seconds(1);
    }
}
