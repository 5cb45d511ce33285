using Dravik.Meta.Events.Winter;
using Dravik.Meta.Events.Winter.Views;
using Dravik.Ui.Modals;

namespace Dravik.Tools.Gallery;

static class WinterSamples
{
    static Sample WinterAnnounced => On(11, 30, "Dravik MainMenuWithButtons");

    static Sample WinterMenu => On(12, 12, "Dravik MainMenuWithButtons") with { Then = visit => ModalService.CloseAllPopups() };

    static Sample WinterReminder => On(12, 12, WinterEventActivePopupView.Asset);

    static Sample WinterTree => On(12, 12) with
    {
        Stored = Enumerable.Range(1, 8).ToDictionary(day => $"Dravik.WinterEvent.Day{day}.Claimed", object (_) => 1),
        Before = visit =>
        {
            WinterEventService.Start("main_ui");
            visit.Seconds(4);
        },
    };

    static Sample WinterTooEarly => WinterTree with { Then = visit => Tap(visit, 17), Seconds = 0.6f };

    static Sample WinterGift => WinterTree with { Then = visit => Tap(visit, 10) };

    static Sample WinterGiftOpened => WinterTree with
    {
        Then = visit =>
        {
            Tap(visit, 10);
            for (var tap = 0; tap < visit.Contexts.config.dravikGiftBox.TapsToOpen; tap++)
            {
                visit.Seconds(2);
                visit.Click("BoxButton");
            }
        },
    };

    static Sample On(int month, int day, string? view = null) => new(view) { Level = 24, With = ["Winter"], Date = new(2026, month, day, 12, 0, 0) };

    static void Tap(Visit visit, int day)
    {
        var box = visit.Game.GetGroup(GameMatcher.AssignedWinterDay).First(box => box.assignedWinterDay.Value == day);
        visit.Click(visit.Game.camera.Value.WorldToScreenPoint(box.position3.Value).AsVector2());
    }
}
