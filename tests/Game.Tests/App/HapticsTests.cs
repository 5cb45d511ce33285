using Dravik.App.Haptics;
using Xunit;

namespace Dravik.Tests.App;

public class HapticsTests
{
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
