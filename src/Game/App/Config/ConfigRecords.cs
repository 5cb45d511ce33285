using Dravik.Engine.Drawing;
using Dravik.Engine.Playback;

namespace Dravik.App.Config;

/// <summary>Dates like <see cref="AppConfig.MigrationPeriodStart"/> that hold in some regions only.</summary>
public sealed record RegionalPrivacyMigrations(RegionalPrivacyMigration[] regionalPrivacyMigrations);

public sealed record RegionalPrivacyMigration(string[] Regions, string MigrationPeriodStartUtc);

/// <summary>One page of the screen that shows other games.</summary>
public sealed record CrossPromoCreative(Color BackgroundColor, Picture Foreground, string StoreURL);

/// <summary>Another game, as the small tile shows it.</summary>
/// <param name="AndroidTracker">The token by which a click on it is counted.</param>
public sealed record XpromoEntry(string Name, string GooglePlayAppId, string AndroidTracker, VideoClip VideoClip)
{
    // For the other platform; the game reads neither.
    public string AppStoreAppId { get; init; } = "";
    public string iOSTracker { get; init; } = "";

    public string Tracker => AndroidTracker;
}

public enum BannerPosition
{
    Top = 0,
    Bottom = 1,
}

public enum AdjustLogLevel { Verbose, Debug, Info, Warn, Error, Assert, Suppress }
