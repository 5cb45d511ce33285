using Dravik.Composition;
using Dravik.Meta.Events.Race;

namespace Dravik.Tools.Gallery;

/// <summary>Everything open at once, where the features have to share the room.</summary>
static class WholeGameSamples
{
    static Sample EverythingInLevel => new()
    {
        Level = 51,
        Date = new(2026, 12, 20, 12, 0, 0),
        With = FeatureSwitches.All,
        Before = visit =>
        {
            foreach (var pass in visit.Contexts.battlePass.GetGroup(Contexts.BattlePassesMatcher)) pass.isBattlePassScreenSeen = true;
            DailyRaceService.StartDailyRace(difficulty: 1);
            for (var round = 0; round < 8; round++)
            {
                foreach (var modal in visit.Game.GetGroup(GameMatcher.ModalCategory)) modal.Close();
                visit.Seconds(1);
            }
        },
    };

    static Sample EverythingLate => EverythingInLevel with { Level = 228, Coins = 128_400 };

    static Sample EverythingInMenu => EverythingInLevel with
    {
        Then = visit =>
        {
            visit.Click("PauseButton");
            visit.Seconds(2);
            foreach (var popup in visit.Game.GetGroup(GameMatcher.Modal).Where(modal => modal.view.Value is ModalUiPopup).ToList()) popup.Close();
        },
    };
}
