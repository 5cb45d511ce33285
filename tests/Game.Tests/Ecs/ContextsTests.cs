/*
 * Pins down how contexts keep their entities: single instances, indexes found by name, lookups by
 * key, and what remains while an entity is being destroyed. xUnit builds the class anew for each
 * test, so each works on its own Contexts and sees no entities of another. The test of the shared
 * set changes static state instead, and clears it at the end.
 */
using Dravik.Ecs;
using Dravik.Engine.Entities;
using Dravik.Engine.Maths;
using Xunit;

namespace Dravik.Tests.Ecs;

public sealed class ContextsTests
{
    readonly Contexts contexts = new();

    [Fact]
    public void The_shared_set_is_built_once_and_afresh_after_it_was_cleared()
    {
        // Null drops the shared set, and the next read builds one. Clearing it first makes the
        // test independent of what ran before.
        Contexts.sharedInstance = null;
        var first = Contexts.sharedInstance;
        Assert.Same(first, Contexts.sharedInstance);
        Contexts.sharedInstance = null;
        Assert.NotSame(first, Contexts.sharedInstance);
        Contexts.sharedInstance = null;
    }

    [Fact]
    public void A_single_instance_is_set_once_and_replaced_in_place()
    {
        var state = contexts.gameState;
        Assert.Throws<EntityException>(() => state.score);
        // Replace creates the entity when there is none; the second call keeps that entity and
        // changes only the value.
        state.ReplaceScore(1);
        var entity = state.scoreEntity;
        state.ReplaceScore(2);
        Assert.Same(entity, state.scoreEntity);

        var error = Assert.Throws<EntityException>(() => state.SetScore(3));
        Assert.StartsWith("Could not set Score!\nGameState already has an entity with ScoreComponent!", error.Message);
        Assert.Equal("You should check if the context already has a scoreEntity before setting it or use context.ReplaceScore().", error.Hint);
        // The refused SetScore(3) has left no trace: the value is still 2, and there is one
        // entity.
        Assert.Equal((2, 1), (state.score.Value, state.Count));

        // The entity goes with its single component, so the count falls from 1 to 0.
        state.RemoveScore();
        Assert.Equal((false, 0), (state.hasScore, state.Count));
    }

    [Fact]
    public void An_index_is_found_by_its_name_and_its_sets_fill_later()
    {
        var index = Assert.IsType<SetIndex<GameEntity, string>>(contexts.game.GetEntityIndex(Contexts.GameTag));
        // Both sets are fetched while they are empty. A caller may keep such a set, for it fills
        // when a tag is added.
        var (mine, others) = (index.Find("mine"), index.Find("others"));
        contexts.game.CreateEntity().AddGameTag("mine");
        Assert.Equal((1, 0), (mine.Count, others.Count));
        // The name is known only to the context that has the index.
        Assert.Throws<EntityException>(() => contexts.app.GetEntityIndex(Contexts.GameTag));
    }

    [Fact]
    public void Entities_are_found_by_their_keys()
    {
        var skin = contexts.game.CreateEntity();
        skin.AddSkinId("old");
        skin.ReplaceSkinId("new");
        // The mark alone doesn't take an entity out of this index, unlike the one for colour
        // objectives below.
        skin.isDestroyed = true;
        Assert.Null(contexts.game.GetEntityWithSkinId("old"));
        Assert.Same(skin, contexts.game.GetEntityWithSkinId("new"));

        IGameTagEntity[] tagged = [contexts.game.CreateEntity(), contexts.game.CreateEntity(), contexts.audio.CreateEntity()];
        foreach (var entity in tagged)
            entity.AddGameTag("mine");
        Assert.Equal(tagged[..2], contexts.game.GetEntitiesWithGameTag("mine"));
        Assert.Equal(tagged[2..], contexts.audio.GetEntitiesWithGameTag("mine"));
        // Destroying an entity takes it out of the very set that is being walked, so the loop has
        // to bear that change.
        foreach (var entity in contexts.game.GetEntitiesWithGameTag("mine"))
            entity.Destroy();
        Assert.Empty(contexts.game.GetEntitiesWithGameTag("mine"));
    }

    [Fact]
    public void An_objective_on_its_way_out_leaves_its_colour_to_the_next_level()
    {
        var (old, next) = (contexts.game.CreateEntity(), contexts.game.CreateEntity());
        old.AddColorObjective(Color.White, 2);
        // The mark frees the colour at once, so the next objective can take the same key. The
        // later Destroy of the old one must not remove the new entry.
        old.isDestroyed = true;
        next.AddColorObjective(Color.White, 5);
        old.Destroy();
        Assert.Same(next, contexts.game.GetEntityWithColorObjective(Color.White));
    }

    [Fact]
    public void An_entity_ends_though_a_handler_fails_on_the_way()
    {
        var entity = contexts.game.CreateEntity();
        entity.isDestroyed = true;
        entity.AddSkinId("last");
        // The entity is in this group through its mark, so Destroy makes it leave and the handler
        // throws halfway.
        contexts.game.GetGroup(GameMatcher.Destroyed).OnEntityRemoved += _ => throw new InvalidOperationException("on purpose");
        Assert.Throws<InvalidOperationException>(entity.Destroy);
        // The error reaches the caller, yet the entity is disabled, uncounted and gone from the
        // index.
        Assert.Equal((false, 0, null), (entity.isEnabled, contexts.game.Count, contexts.game.GetEntityWithSkinId("last")));
    }

    [Fact]
    public void Every_registry_names_its_components_once()
    {
        // A name used twice would make the distinct count smaller than the total.
        Assert.Equal(GameComponentsLookup.TotalComponents, GameComponentsLookup.componentNames.Distinct().Count());
        Assert.Equal(GameComponentsLookup.TotalComponents, GameComponentsLookup.componentTypes.Length);
        Assert.Equal("SkinId", GameComponentsLookup.componentNames[GameComponentsLookup.SkinId]);
        Assert.Same(GameMatcher.SkinId, GameMatcher.SkinId);
        Assert.Equal("AllOf(SkinId).NoneOf(Destroyed)", GameMatcher.SkinId.NoneOf(GameMatcher.Destroyed).ToString());
    }
}
