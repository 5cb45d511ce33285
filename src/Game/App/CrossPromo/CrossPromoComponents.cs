namespace Dravik.App.CrossPromo;

/// <summary>The screen with other games is open.</summary>
[App, SingleInstance]
public sealed class ShowingCrossPromoComponent : IComponent;
