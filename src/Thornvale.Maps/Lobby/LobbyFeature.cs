using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.State;
using Field = Thornvale.Core.Model.Config.LobbyMapTileConfig.FieldType;
using LobbyClick = Thornvale.Client.Analytics.GamePreparationEvents.LobbyClick;

namespace Thornvale.Maps.Lobby;

/// <summary>What stands behind a tile of the lobby.</summary>
/// <param name="Name">As navigation knows it.</param>
/// <param name="Introduction">The lesson that counts as seen after the first visit.</param>
/// <param name="Unlocked">Introduces it at the first visit.</param>
sealed record LobbyFeature(string Name, LobbyClick Click, ContentType Introduction, Func<WindowStack, FeatureAvailabilityWindow> Unlocked)
{
    /// <summary>What has to be open; nothing for what everybody may visit.</summary>
    public ContentType Content { get; init; }

    /// <summary>What a click on the closed tile is reported as, when that isn't the content.</summary>
    public ContentType ReportedContent { get; init; }

    /// <summary>Tells how it opens, and the region where it does.</summary>
    public Func<WindowStack, FeatureAvailabilityWindow>? Locked { get; init; }
    public string Region { get; init; } = "";

    public static readonly Dictionary<Field, LobbyFeature> All = new()
    {
        [Field.OPEN_MARKET] = new(ApplicationFeatures.MARKET, LobbyClick.Market, ContentType.MARKET_FEATURE,
            FeatureAvailabilityWindowHelper.CreateMarketUnlockedWindow)
        {
            Content = ContentType.MARKET, Locked = FeatureAvailabilityWindowHelper.CreateMarketLockedWindow, Region = "naporia",
        },
        [Field.OPEN_TRAINING] = new(ApplicationFeatures.ARENA, LobbyClick.EnterArena, ContentType.ARENA_FEATURE,
            FeatureAvailabilityWindowHelper.CreateTrainingArenaUnlockedWindow)
        {
            Content = ContentType.ARENA, Locked = FeatureAvailabilityWindowHelper.CreateTrainingArenaLockedWindow, Region = "sands_of_audun",
        },
        [Field.OPEN_PVP] = new(ApplicationFeatures.PVP, LobbyClick.Pvp, ContentType.PVP_FEATURE, FeatureAvailabilityWindowHelper.CreatePvpUnlockedWindow)
        {
            Content = ContentType.PVP_INFO, ReportedContent = ContentType.PVP_FEATURE, Locked = FeatureAvailabilityWindowHelper.CreatePvpLockedWindow,
            Region = "naporia",
        },
        [Field.OPEN_DRAGONS] = new(ApplicationFeatures.DRAGONS, LobbyClick.dragon_cave, ContentType.DRAGONS_FEATURE,
            FeatureAvailabilityWindowHelper.CreateDragonsUnlockedWindow)
        {
            Content = ContentType.DRAGONS, Locked = FeatureAvailabilityWindowHelper.CreateDragonsLockedWindow, Region = "silverhorn",
        },
        [Field.OPEN_LEXICON] = new(ApplicationFeatures.INDEX, LobbyClick.Lexicon, ContentType.INDEX_FEATURE,
            FeatureAvailabilityWindowHelper.CreateHeroesIndexUnlockedWindow),
        [Field.OPEN_LIBRARY] = new(ApplicationFeatures.LIBRARY, LobbyClick.Library, ContentType.LIBRARY_FEATURE,
            FeatureAvailabilityWindowHelper.CreateLibraryUnlockedWindow),
    };
}
