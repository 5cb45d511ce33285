/*
 * Shows coins that are already paid: a badge grows, flies into a display and sets it counting.
 * Show finds the display, plays the sequence from Fly and tidies up afterwards. Awards can
 * overlap, so they share a count of running shows, the latest amount and the displays that were
 * faded in; only the last to finish puts things back.
 */
using Dravik.Engine.Assets;
using Dravik.Engine.Scene;
using Dravik.Engine.Tweening;
using Dravik.Util.Tweening;

namespace Dravik.Meta.InventoryCoins;

/// <summary>Flies a badge into the newest coin display. A display that was brought up for awards goes with the last of them.</summary>
sealed class CoinAwards(SceneObject root, CoinDisplayView ownDisplay, Blueprint badgeAsset)
{
    const float AppearTime = 0.7f, RestTime = 1, FlightTime = 0.9f, LingerTime = 2;

    readonly HashSet<CoinDisplayView> fadedIn = [];
    int running, latestCount;
    bool openedRoot;

    public void HideRoot()
    {
        openedRoot = false;
        root.Null()?.SetActive(false);
    }

    public async Task Show(int amount, int before, int after, Vector2 screenPosition, CancellationToken cancellation)
    {
        // Stored before the first await, so that whichever award finishes last settles on the
        // newest amount.
        latestCount = after;
        if (running == 0) ownDisplay.Value = after;
        if (FindDisplay(before) is not { } display) return;
        running++;
        // The badge hangs beside the root, not in it, so hiding the root does not hide the badge.
        var badge = badgeAsset.Instantiate<CoinAwardView>(root.Transform.Parent);
        badge.Text.Text = amount.ToText();
        (badge.Transform.Position, badge.Transform.LocalScale) = (new(screenPosition, 0), default);
        await Fly(badge, display, after).PlayAsync(cancellation);
        badge.SceneObject.Destroy();
        // Another award may begin during this fade, so the count drops only afterwards and is then
        // checked again.
        if (running == 1 && fadedIn.Contains(display)) await display.CanvasGroup.FadeTo(0, AppearTime).PlayAsync(cancellation);
        if (--running > 0) return;
        // The display can have gone during the awaits.
        if (display.IsAlive) display.Value = latestCount;
        foreach (var faded in fadedIn) faded.CanvasGroup.Alpha = 0;
        fadedIn.Clear();
        if (openedRoot) HideRoot();
    }

    CoinDisplayView? FindDisplay(int before)
    {
        // Instances are kept in the order they were enabled, so the last is the newest.
        if (CoinDisplayView.ActiveInstances is [.., var shown]) return shown;
        openedRoot = true;
        root.SetActive(true);
        if (CoinDisplayView.ActiveInstances is [.., var opened])
        {
            // The display starts from the old amount, so that Play has a way to count: 50 to 70
            // for an award of 20.
            opened.Value = before;
            return opened;
        }
        HideRoot();
        Log.Error("There should be a coin display view instance available now");
        return null;
    }

    Sequence Fly(CoinAwardView badge, CoinDisplayView display, int after)
    {
        var sequence = Tweens.Sequence().Target(display).Append(badge.Transform.ScaleTo(1, AppearTime).Ease(Ease.OutBounce));
        if (display.CanvasGroup.Alpha < 1)
        {
            fadedIn.Add(display);
            sequence.Join(display.CanvasGroup.FadeTo(1, AppearTime));
        }
        // The target is worked out now, before the flight. The steps last 0.7 + 1 + 0.9 + 3 = 5.6
        // seconds in all.
        return sequence.AppendInterval(RestTime)
            .Append(badge.Transform.MoveTo(display.Rect.ToWorld(new(display.Rect.LocalRect.Center, 0)), FlightTime).Ease(Ease.InCubic))
            .Join(badge.Transform.ScaleTo(0, FlightTime).Ease(Ease.InCubic))
            .AppendCallback(badge.SceneObject.Destroy)
            .AppendCallback(() => display.Play(after))
            .AppendInterval(CoinDisplayView.CountTime + LingerTime);
    }
}
