using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Ui.Blocks;

namespace Dravik.Ui.Widgets;

/// <summary>Arrows that give a long list a push. Each shows while there is more in its direction.</summary>
public sealed class ScrollRectArrow : Component, ILateUpdated
{
    const float Near = 0.05f;

    public ScrollView ScrollRect;
    public UiImageButton ScrollToTopButton, ScrollToBottomButton;

    /// <summary>A list that is no more than this too long gets none.</summary>
    public float HideMargin = 200;

    public float ScrollSpeed = 3000;

    /// <summary>The list's length is known only once it is laid out, and changes with the window.</summary>
    void ILateUpdated.LateUpdate()
    {
        var (isLong, height) = (ScrollRect.GetScrollableHeight() > HideMargin, ScrollRect.NormalizedPosition.Y);
        ScrollToTopButton.SceneObject.SetActive(isLong && height < 1 - Near);
        ScrollToBottomButton.SceneObject.SetActive(isLong && height > Near);
    }

    protected override void OnCreated()
    {
        ScrollToTopButton.AddClickListener(_ => ScrollRect.Velocity = new(0, -ScrollSpeed));
        ScrollToBottomButton.AddClickListener(_ => ScrollRect.Velocity = new(0, ScrollSpeed));
    }
}

public static class ScrollRectArrowLayout
{
    const float Size = 76, Side = 10, Margin = 20;

    /// <summary>In the corners at its right.</summary>
    public static ScrollRectArrow Arrows(this ScrollView list)
    {
        var box = new Box(list.SceneObject, Surface.Screen);
        var arrows = list.SceneObject.Add<ScrollRectArrow>();
        arrows.ScrollRect = list;
        arrows.ScrollToTopButton = box.IconButton("Up", Size).At(1, 1, -Side, -Margin).Named("ScrollToTopButton");
        arrows.ScrollToBottomButton = box.IconButton("Down", Size).At(1, 0, -Side, Margin).Named("ScrollToBottomButton");
        return arrows;
    }
}
