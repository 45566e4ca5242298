using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Arena;
using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Contracts.Quests;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using WindowAction = Thornvale.Client.Analytics.GamePreparationEvents.ContentWindowAction;

namespace Thornvale.Maps.HexMaps;

/// <summary>Introduces what places on the maps have opened, and leads there.</summary>
public sealed class UnlockedContents(WindowStack windowStack, OnboardingService onboarding, ApplicationNavigation navigation, NavigationManager navigationManager,
    AnalyticsManager analytics)
{
    /// <param name="Feature">As navigation knows it.</param>
    /// <param name="Content">Under which the server remembers that the player knows it.</param>
    /// <param name="Introduce">Nothing for what a lesson explains.</param>
    sealed record Unlocked(string Feature, ContentType Content, Func<WindowStack, FeatureAvailabilityWindow>? Introduce, Action<ApplicationNavigation> GoTo);

    /// <summary>By the tags of places. The first of a place's own counts.</summary>
    static readonly Dictionary<string, Unlocked> ByTag = new()
    {
        [TileTags.UnlockQuest] = new(ApplicationFeatures.MISSIONS, ContentType.MISSIONS_FEATURE, FeatureAvailabilityWindowHelper.CreateMissionsUnlockedWindow, to => to.OpenMissions(new MissionsParameters())),
        [TileTags.UnlockGuild] = new(ApplicationFeatures.GUILDS, ContentType.GUILDS_FEATURE, FeatureAvailabilityWindowHelper.CreateGuildUnlockedWindow, to => to.OpenGuild(GuildsScenePanelTab.LIST)),
        [TileTags.UnlockArena] = new(ApplicationFeatures.ARENA, ContentType.ARENA_FEATURE, FeatureAvailabilityWindowHelper.CreateTrainingArenaUnlockedWindow, to => to.OpenArena()),
        [TileTags.UnlockMarket] = new(ApplicationFeatures.MARKET, ContentType.MARKET_FEATURE, FeatureAvailabilityWindowHelper.CreateMarketUnlockedWindow, to => to.OpenMarket()),
        [TileTags.UnlockDungeon1] = new(ApplicationFeatures.HEX_MAP, ContentType.NONE, null, to => to.OpenHexMap(new HexSceneParameters("ashen_woods", Difficulty.NORMAL))),
        [TileTags.UnlockDungeon2] = new(ApplicationFeatures.HEX_MAP, ContentType.NONE, null, to => to.OpenHexMap(new HexSceneParameters("profaned_grove", Difficulty.NORMAL))),
        [TileTags.UnlockDungeon3] = new(ApplicationFeatures.HEX_MAP, ContentType.NONE, null, to => to.OpenHexMap(new HexSceneParameters("witch_rift", Difficulty.NORMAL))),
        [TileTags.UnlockPvP] = new(ApplicationFeatures.PVP, ContentType.PVP_FEATURE, FeatureAvailabilityWindowHelper.CreatePvpUnlockedWindow, to => to.OpenPvP()),
        [TileTags.UnlockCrystalium] = new(ApplicationFeatures.PVP, ContentType.NONE, null, to => to.OpenPvP(new PvpSceneParameters { TabId = 5 })),
        [TileTags.UnlockAwakening] = new(ApplicationFeatures.REGION_MAP, ContentType.NONE, null, to => to.OpenDungeonMap()),
        [TileTags.UnlockDragons] = new(ApplicationFeatures.DRAGONS, ContentType.DRAGONS_FEATURE, FeatureAvailabilityWindowHelper.CreateDragonsUnlockedWindow, to => to.OpenDragons()),
    };

    /// <summary>Also those of which the server doesn't want to know.</summary>
    readonly HashSet<ContentType> _introduced = [];

    /// <summary>A feature that the game does not have yet counts as none.</summary>
    Unlocked? Find(IEnumerable<string> tags) =>
        tags.Select(tag => ByTag.GetValueOrDefault(tag)).FirstOrDefault(unlocked => unlocked != null) is { } unlocked && navigationManager.Exists(unlocked.Feature) ? unlocked : null;

    public bool LeadsSomewhere(IEnumerable<string> tags) => Find(tags) != null;

    public bool NeedsIntroduction(IEnumerable<string> tags) =>
        Find(tags) is { Introduce: not null } unlocked && !_introduced.Contains(unlocked.Content) && !onboarding.IsCompleted(unlocked.Content);

    public void GoTo(IEnumerable<string> tags) => Find(tags)?.GoTo(navigation);

    /// <returns>Whether the player has left for it.</returns>
    public async Task<bool> Introduce(HexMapTileConfig tile, string mapId)
    {
        var unlocked = Find(tile.Tags)!;
        Report(WindowAction.VIEW);
        _introduced.Add(unlocked.Content);
        var goes = await windowStack.PushForResult<ConfirmWindow2.ActionType>(unlocked.Introduce!(windowStack)) == ConfirmWindow2.ActionType.OPTION_2;
        await onboarding.ContentTutorialShown(unlocked.Content, OnBoardProgress.COMPLETE);
        Report(goes ? WindowAction.GO : WindowAction.CLOSE);
        if (goes) unlocked.GoTo(navigation);
        return goes;

        void Report(WindowAction action) => analytics.Send(
            analytics.GamePreparationEvents.UnlockContentEvent(action, unlocked.Content.ToString(), mapId, tile.Name, tile.Axial));
    }
}
