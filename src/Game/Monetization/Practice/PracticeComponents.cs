using Dravik.Monetization.Store;

namespace Dravik.Monetization.Practice;

/// <summary>On the practice store's dialog.</summary>
[Game]
public sealed class OfferedProductComponent : IComponent { public ScriptableIapProduct Value; }
