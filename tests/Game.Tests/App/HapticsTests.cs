/*
 * Checks the stored vibration setting and the way the feedback requests of one frame are merged
 * into a single vibration. The second test replaces the device with a list of lengths, so nothing
 * has to vibrate and the result can be compared as text.
 */
using Dravik.App.Haptics;
using Xunit;

namespace Dravik.Tests.App;

public class HapticsTests
{
    /// <summary>
    /// The value 2 shows that the setting is compared with 1 and not merely tested for being
    /// non-zero.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void Only_a_stored_1_is_on(int stored, bool isOn)
    {
        using var game = GameHost.Start(new() { Stored = { ["Rovudez.Vibration.Enabled"] = stored } });
        Assert.Equal(isOn, GameHost.Contexts.app.isVibrationEnabled);
    }

    /// <summary>
    /// Three impacts in one frame give one vibration of 50, and a success notification beside a
    /// heavy impact gives only 20. A selection feedback is added in every case, and the last row
    /// shows that it causes no vibration alone.
    /// </summary>
    [Theory]
    [InlineData(new[] { ImpactFeedback.Light, ImpactFeedback.Heavy, ImpactFeedback.Medium }, NotificationFeedback.None, true, "50")]
    [InlineData(new[] { ImpactFeedback.Heavy }, NotificationFeedback.Success, true, "20")]
    [InlineData(new[] { ImpactFeedback.Heavy }, NotificationFeedback.Success, false, "")]
    [InlineData(new[] { ImpactFeedback.None }, NotificationFeedback.None, true, "")]
    public void A_frame_is_felt_once(ImpactFeedback[] impacts, NotificationFeedback notification, bool isEnabled, string felt)
    {
        using var game = new GameHost();
        game.Until(() => GameHost.Contexts.app.isActiveGame);
        var lengths = new List<int>();
        Vibrator.Device = lengths.Add;
        var app = GameHost.Contexts.app;
        app.isVibrationEnabled = isEnabled;
        foreach (var impact in impacts) app.CreateEntity().AddTapticImpactFeedback(impact);
        app.CreateEntity().AddTapticNotificationFeedback(notification);
        app.CreateEntity().isTapticSelectionFeedback = true;
        game.Frames(2);
        Assert.Equal(felt, string.Join(' ', lengths));
    }
}
