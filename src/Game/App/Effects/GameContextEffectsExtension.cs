using Dravik.Ui.Views;

namespace Dravik.App.Effects;

public static class GameContextEffectsExtension
{
    /// <summary>Shows a short effect that ends by itself. What is left out stays as authored.</summary>
    public static GameEntity CreateEffect(this GameContext context, ViewKey key, Vector3? position = null,
        Quaternion? rotation = null, Vector3? scale = null, Color? color = null, IView? parent = null)
    {
        var effect = context.CreateCanvasView(key, parent, isPooled: true);
        if (position is { } place) effect.AddEffectPosition(place);
        if (rotation is { } turn) effect.AddEffectRotation(turn);
        if (scale is { } size) effect.AddEffectScale(size);
        if (color is { } tint) effect.AddEffectColor(tint);
        return effect;
    }
}
