/*
 * Counts by name what happens in a running game, so that a long automatic play can tell which
 * modals and outcomes it met. One call hooks listeners onto entity groups, and each listener adds
 * one to a sorted table; other code in these tests adds its own names through the same method. The
 * report prints the table and then builds the authored blueprints to list the modals that are
 * missing from it.
 */
using Dravik.Ecs;
using Dravik.Levels.Flow;
using Dravik.Meta.Challenges;
using Dravik.Ui.Modals;
using Dravik.Ui.Views;

namespace Dravik.Tests.Play;

/// <summary>What a player has met, and how often.</summary>
sealed class Sightings
{
    readonly SortedDictionary<string, int> counts = new(StringComparer.Ordinal);

    static GameContext Game => GameHost.Contexts.game;

    /// <summary>Looks on until the running game ends.</summary>
    public void Watch()
    {
        // Listeners hear only of entities that join later, so modals that are open already are
        // noted by the loop first.
        var modals = Game.GetGroup(GameMatcher.ModalCategory.AllOf(GameMatcher.View));
        foreach (var open in modals) Note(open.view.Value.sceneObject.Name);
        modals.OnEntityAdded += modal => Note(modal.view.Value.sceneObject.Name);
        // Kind is read when the event fires, so the note names the level that has just ended.
        Game.GetGroup(GameMatcher.LevelComplete).OnEntityAdded += _ => Note($"won {Kind}");
        Game.GetGroup(GameMatcher.LevelFailed).OnEntityAdded += _ => Note($"lost {Kind}");
        Game.GetGroup(GameMatcher.UnspentPowerUp).OnEntityAdded += powerUp => Note($"used {powerUp.unspentPowerUp.Type}");
        Game.GetGroup(GameMatcher.WinterEvent).OnEntityAdded += _ => Note("winter calendar");
        GameHost.Contexts.app.GetGroup(AppMatcher.AdsDisabled).OnEntityAdded += _ => Note("no ads");
        GameHost.Contexts.battlePass.GetGroup(BattlePassMatcher.BattlePassLastChance).OnEntityAdded += _ => Note("last chance");
    }

    public void Note(string what) => counts[what] = counts.GetValueOrDefault(what) + 1;

    /// <summary>
    /// Names come in ordinal order with the count padded to five places, as in "met     3 no ads".
    /// </summary>
    public override string ToString() => string.Join("\n", [.. counts.Select(count => $"met {count.Value,5} {count.Key}"), .. NeverMet().Select(name => $"never met {name}")]);

    /// <summary>
    /// A blueprint has to be authored before its components can be asked for. The query is lazy, so
    /// each authored object is destroyed before the next is made.
    /// </summary>
    IEnumerable<string> NeverMet()
    {
        foreach (var (name, authored) in Assets.All.Select(blueprint => (blueprint.Name, blueprint.Author())))
        {
            if (authored.Get<ModalEngineView>() != null && !counts.ContainsKey(name)) yield return name;
            authored.Destroy();
        }
    }

    static string Kind => LevelService.Kind is ListedChallenge challenge ? $"{challenge.Difficulty} challenge" : $"{LevelService.Kind?.GetType().Name}";
}
