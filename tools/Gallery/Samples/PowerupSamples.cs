/*
 * Pictures the powerup buttons, the bomb, drill and shuffle in use, and the popup with the combo
 * result. Level is the common base; Use only clicks a button, whereas Bomb and Drill also pick a
 * target through Aim. Level, Use, Single, Bomb, Drill and Result return whole samples, which the
 * entries above them adjust further.
 */
using Dravik.Meta.Combo;
using Dravik.Meta.Powerups;
using Dravik.Meta.Powerups.Buttons;

namespace Dravik.Tools.Gallery;

static class PowerupSamples
{
    static Sample PowerupsLocked => Level(12);

    static Sample PowerupsOffered => Level(28) with { Coins = 100, Before = _ => PowerupService.AddAmount(PowerupType.Bomb, 3) };

    /// <summary>
    /// Keeps the script of Bomb, so the combo state is set first and the button is seen 6 seconds
    /// after the blast.
    /// </summary>
    static Sample PowerupsRecharging => Bomb(6) with { Before = visit => visit.Game.ReplaceComboViewState(0.6f, 3, false) };

    static Sample BombButtonAlone => Single("BlockBombButtonView") with { Then = visit => visit.Contexts.config.dravikBomb.RequireRv = true };

    static Sample ShuffleButtonAlone => Single("BlockShuffleButtonView");

    static Sample BombWaiting => Use("Bomb") with { Seconds = 1 };

    static Sample BombBlast => Bomb(0.15f);

    static Sample DrillWaiting => Use("Drill") with { Seconds = 1 };

    static Sample DrillBoring => Drill(1);

    static Sample BombExplained => Level(28) with { Then = visit => visit.Point("BombButton") };

    static Sample ShuffleExplained => Level(28) with { Then = visit => visit.Point("ShuffleButton") };

    static Sample ShuffleNew => Level(26);

    static Sample ShuffleFannedOut => Use("Shuffle") with { Seconds = 1.1f };

    static Sample ComboResultPlain => Result(isRecord: false, level: 0);

    static Sample ComboResultRecord => Result(isRecord: true, level: 7);

    static Sample Level(int level) => new() { Level = level, With = ["Powerups", "Combo", "Rank"], Seconds = 1 };

    static Sample Use(string name) => Level(28) with { Then = visit => visit.Click($"{name}Button") };

    static Sample Single(string view) => Level(28) with
    {
        View = view,
        Coins = 100,
        Before = visit => visit.Find<PowerUpButton>().Transform.Parent!.SceneObject.Destroy(),
    };

    /// <param name="seconds">After the blast.</param>
    static Sample Bomb(float seconds) => Level(28) with
    {
        Seconds = seconds,
        Then = visit =>
        {
            Aim(visit, "Bomb", new(0.5f, 0.215f));
            // Waiting for the explosion makes the seconds independent of how long the bomb takes
            // to go off. Drill has no such wait, so its seconds run from the click on the target.
            visit.Until(() => visit.Game.GetGroup(GameMatcher.Explosion).Count > 0);
        },
    };

    static Sample Drill(float seconds) => Level(28) with { Seconds = seconds, Then = visit => Aim(visit, "Drill", new(0.48f, 0.48f)) };

    static void Aim(Visit visit, string name, Vector2 share)
    {
        visit.Click($"{name}Button");
        visit.Seconds(1);
        // The target is a share of the screen and so keeps its relative place at any size: 0.5 and
        // 0.215 on 1000 by 2000 give 500 and 430.
        visit.Click(share * Screen.Size);
    }

    static Sample Result(bool isRecord, int level) => new(ComboResult.Popup)
    {
        Seconds = 0.6f,
        Fill = popup =>
        {
            popup.AddComboResultState(isRecord, level);
            // Level 7 gives 14 coins. At level 0 the coins are not added at all, rather than added
            // as zero.
            if (level > 0) popup.AddDravikComboPopupCoins(2 * level);
        },
    };
}
