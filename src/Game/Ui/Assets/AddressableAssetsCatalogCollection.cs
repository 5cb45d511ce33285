namespace Dravik.Ui.Assets;

/// <summary>One catalogue of blueprints for each feature.</summary>
public sealed class AddressableAssetsCatalogCollection;
