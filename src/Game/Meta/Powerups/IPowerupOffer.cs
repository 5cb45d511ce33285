namespace Dravik.Meta.Powerups;

/// <summary>From when on, how often and at what price a kind of power-up is had.</summary>
public interface IPowerupOffer
{
    bool Enabled => true;

    /// <summary>The first level that offers it, from 1. Below 0 it has no button.</summary>
    int MinLevel { get; }

    int CoinCost { get; }

    /// <summary>So many come for one video.</summary>
    int RvRewardAmount { get; }

    int RechargeTimeSeconds => 0;

    /// <summary>A button without a stock asks for a video on top of the price.</summary>
    bool RequireRv => false;
}
