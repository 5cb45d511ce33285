using Dravik.Engine.Assets;

namespace Dravik.Ui.Views;

/// <summary>Says which view is wanted: the name of an asset or a blueprint at hand.</summary>
public readonly struct ViewKey
{
    readonly string? name;
    readonly Blueprint? blueprint;

    ViewKey(string? name, Blueprint? blueprint) => (this.name, this.blueprint) = (name, blueprint);

    public static implicit operator ViewKey(string name) => new(name, null);
    public static implicit operator ViewKey(Blueprint blueprint) => new(null, blueprint);

    internal void AddTo(GameEntity entity)
    {
        if (blueprint != null) entity.AddAssetReference(blueprint);
        else entity.AddAsset(name!);
    }
}
