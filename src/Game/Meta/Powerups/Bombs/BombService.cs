using Dravik.Puzzle.Blocks;

namespace Dravik.Meta.Powerups.Bombs;

public static class BombService
{
    /// <summary>The bombs that haven't gone off.</summary>
    public static readonly Matcher<GameEntity> BombMatcher = GameMatcher.BlockBomb.NoneOf(GameMatcher.Destroyed, GameMatcher.Explosion);

    public static GameEntity SpawnBomb(GameContext game)
    {
        var bomb = PowerupService.Spawn(PowerupType.Bomb);
        bomb.isBlockBomb = true;
        bomb.AddAsset("BlockBombView");
        UpdateCountOfPowerUpsUsedForLevel(game.currentLevelMetaData.Level);
        return bomb;
    }

    public static void UpdateCountOfPowerUpsUsedForLevel(int level) => CountOf(level).Value++;

    /// <summary>The bombs that came out on this level, thrown or not.</summary>
    public static int GetCountOfPowerUpsUsedForLevel(int level) => CountOf(level).Value;

    public static void TrackBomb(GameEntity bomb, bool isUsed) => PowerupService.TrackPowerupUsed(PowerupType.Bomb, PowerupService.GetAge(bomb), isUsed);

    /// <summary>What the player has yet to collect or to open stands in any blast.</summary>
    public static bool IsBlastProof(BlockType type) =>
        type is BlockType.KeyBlock1x1 or BlockType.KeyholeBlock1x1 or BlockType.GoldenBlock1x1 or BlockType.TokenBlock1x1;

    /// <summary>Flings the blocks around a point away from the middle of the level.</summary>
    public static void Explode(GameContext game, Vector3 center, float radius, float force)
    {
        foreach (var block in game.GetGroup(BlockService.BlockMatcher).ToArray())
        {
            if (IsBlastProof(block.blockType.Value) || block.isCovered) continue;
            if (block.hasEndlessLayer && game.hasEndlessMaxLayer && block.endlessLayer.Value >= game.endlessMaxLayer.Value) continue;
            var place = BlockService.GetWorldPosition(game, block);
            if (Vector3.Distance(place, center) > radius) continue;

            var outwards = place - game.levelBounds.Value.Center;
            block.ReplaceExplosionForce(outwards.Length() > 1e-5f ? Vector3.Normalize(outwards) * force : Vector3.Zero);
            block.isMovedOut = true;
        }
    }

    static Stored<int> CountOf(int level) => new("POWER_UPS_USED_ON_LEVEL_" + level.ToText());
}
