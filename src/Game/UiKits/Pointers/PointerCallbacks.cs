/*
 * Filters raw pointer messages into events that fire only when the press or position state really
 * changes. The engine's handlers and OnDisabled all lead to Become, which drops repeats, stores
 * the new state and then raises the event. Clicks pass straight through and touch neither state.
 */
using Dravik.Engine.Scene;
using Dravik.Engine.Ui;
using Dravik.Util.Delegates;

namespace Dravik.UiKits.Pointers;

public enum PointerCallbacksPressState { Up, Down }

public enum PointerCallbacksPositionState { In, Out }

/// <summary>Tells each change of the pointer over its object once. A release also counts as leaving.</summary>
public sealed class PointerCallbacks : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
{
    public bool TriggerPointerUpOnPointerExit { get; set; } = true;
    public PointerCallbacksPressState PressState { get; private set; }
    public PointerCallbacksPositionState PositionState { get; private set; } = PointerCallbacksPositionState.Out;

    public event GenericEvent<PointerCallbacks, PointerEvent>? OnEnter, OnExit, OnDown, OnUp, OnClick;

    void IPointerDown.OnPointerDown(PointerEvent e) => Become(PointerCallbacksPressState.Down, OnDown, e);
    void IPointerUp.OnPointerUp(PointerEvent e) => Release(e);
    void IPointerClick.OnPointerClick(PointerEvent e) => OnClick?.Invoke(this, e);
    void IPointerEnter.OnPointerEnter(PointerEvent e) => Become(PointerCallbacksPositionState.In, OnEnter, e);

    /// <summary>
    /// Leaving while pressed raises OnExit and then, by default, OnUp. The real release that
    /// follows finds both states already changed and stays silent. With the switch off, OnUp waits
    /// for that release.
    /// </summary>
    void IPointerExit.OnPointerExit(PointerEvent e)
    {
        Become(PointerCallbacksPositionState.Out, OnExit, e);
        if (TriggerPointerUpOnPointerExit) Become(PointerCallbacksPressState.Up, OnUp, e);
    }

    // What is switched off gets no release.
    protected override void OnDisabled() => Release(new());

    /// <summary>
    /// Here OnUp comes before OnExit, the reverse of leaving while pressed.
    /// </summary>
    void Release(PointerEvent e)
    {
        Become(PointerCallbacksPressState.Up, OnUp, e);
        Become(PointerCallbacksPositionState.Out, OnExit, e);
    }

    void Become(PointerCallbacksPressState state, GenericEvent<PointerCallbacks, PointerEvent>? changed, PointerEvent e)
    {
        if (PressState == state) return;
        // Stored before the event, so handlers that read PressState see the new value.
        PressState = state;
        changed?.Invoke(this, e);
    }

    void Become(PointerCallbacksPositionState state, GenericEvent<PointerCallbacks, PointerEvent>? changed, PointerEvent e)
    {
        if (PositionState == state) return;
        PositionState = state;
        changed?.Invoke(this, e);
    }
}
