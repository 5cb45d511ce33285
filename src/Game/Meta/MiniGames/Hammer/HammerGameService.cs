using Dravik.Engine.Drawing;
using Dravik.Meta.Rewards;
using SkiaSharp;

namespace Dravik.Meta.MiniGames.Hammer;

public static class HammerGameService
{
    /// <summary>How ads and the reports of coins name the game.</summary>
    public const string Source = "minigame_" + MiniGamesTrackingEvents.GameHammer;

    public static void ReplaceHammerGameRewards(Contexts contexts, GameEntity entity)
    {
        var config = contexts.config.miniGames;
        entity.ReplaceMiniGameRewards(MiniGamesService.GenerateRewards(config.HammerGameRewards, shuffle: false, config.HammerGameRewardMultiplier));
    }

    /// <summary>What the last strike has won, from the lowest slot up.</summary>
    public static MiniGameRewardData[] GetWon(GameEntity hammer) =>
        hammer.hasHammerGameRewardIndex ? [.. hammer.miniGameRewards.Values.Take(hammer.hammerGameRewardIndex.Value)] : [];

    /// <summary>None for a slot that holds nothing.</summary>
    public static OwedReward? Owe(MiniGameRewardData prize, GameEntity hammer) => prize.IsEmpty
        ? null
        : RewardService.Owe(prize.ToReward(), prize.IsSkin ? new("mini_game", MiniGamesTrackingEvents.GameHammer) : new(Source)).DueWith(hammer);

    /// <summary>Runs from 0 to the length and back, again and again.</summary>
    public static float PingPong(double way, float length) => length - (float)Math.Abs(way % (2 * length) - length);

    /// <summary>Fades through the colours, from the left or from the bottom.</summary>
    public static Picture GenerateFadeSprite(IReadOnlyList<Color> colors, bool horizontal)
    {
        using var texture = new Texture(new SKBitmap(horizontal ? colors.Count : 1, horizontal ? 1 : colors.Count));
        foreach (var (index, color) in colors.Index())
        {
            var (x, y) = horizontal ? (index, 0) : (0, colors.Count - 1 - index);
            texture.Pixels!.SetPixel(x, y, (SKColor)new SKColorF(color.R, color.G, color.B, color.A));
        }
        return texture.ToSprite();
    }
}
