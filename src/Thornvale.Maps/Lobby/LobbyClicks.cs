using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;
using Field = Thornvale.Core.Model.Config.LobbyMapTileConfig.FieldType;
using LobbyClick = Thornvale.Client.Analytics.GamePreparationEvents.LobbyClick;

namespace Thornvale.Maps.Lobby;

/// <summary>What a click on a tile of the lobby leads to: the feature, a word about it at the first visit, or the way to where it opens.</summary>
public sealed class LobbyClicks(
    ApplicationNavigation applicationNavigation,
    NavigationManager navigationManager,
    FeatureIntroductions introductions,
    ToastManager2 toastManager,
    AnalyticsManager analyticsManager,
    Gamestate gamestate,
    IRewardedVideos? rewardedVideos = null)
{
    static readonly Dictionary<Field, string> Others = new()
    {
        [Field.OPEN_CHALLENGES] = ApplicationFeatures.CHALLENGES,
        [Field.OPEN_FORGE] = ApplicationFeatures.FORGE,
        [Field.OPEN_GUILD] = ApplicationFeatures.GUILD_WAR,
        [Field.OPEN_MINI_PORTAL] = ApplicationFeatures.MINI_PORTAL,
    };

    /// <summary>Whether the game has the feature at all.</summary>
    public bool Exists(Field button) =>
        (LobbyFeature.All.GetValueOrDefault(button)?.Name ?? Others.GetValueOrDefault(button)) is not { } name || navigationManager.Exists(name);

    public Task HexClicked(Field button, bool unlocked)
    {
        switch (button)
        {
            case Field.OPEN_CAMPAIGN:
                Report(LobbyClick.Campaign);
                return applicationNavigation.OpenRegionMapAsync();
            case Field.OPEN_DUNGEON:
                Report(LobbyClick.Dungeon);
                if (!unlocked) return ShowLocked(ContentType.DUNGEONS, FeatureAvailabilityWindowHelper.CreateDungeonLockedWindow, "whiteleaf_forest");
                return applicationNavigation.OpenRegionMapAsync(BattleType.DUNGEON, "");
            case Field.OPEN_THEATRE:
                Report(LobbyClick.Theater);
                if (unlocked) rewardedVideos!.ShowWindow(LobbyHexMap.Place);
                else Toast("onboard.content.theatre.locked");
                return Task.CompletedTask;
            case Field.OPEN_GUILD:
                Report(LobbyClick.Guild_wars);
                return unlocked
                    ? Introduce(ContentType.GUILD_WARS_FEATURE, FeatureAvailabilityWindowHelper.CreateGuildWarsUnlockedWindow, ApplicationFeatures.GUILD_WAR)
                    : ShowLocked(ContentType.GUILD_WAR, FeatureAvailabilityWindowHelper.CreateGuildWarsLockedWindow, "sands_of_audun");
            case Field.OPEN_CHALLENGES or Field.OPEN_FORGE when unlocked:
                return applicationNavigation.GoToFeature(Others[button]);
            case Field.OPEN_CHALLENGES or Field.OPEN_FORGE or Field.OPEN_MINI_PORTAL:
                Toast("window.coming_soon.label");
                return Task.CompletedTask;
            default:
                return LobbyFeature.All.TryGetValue(button, out var feature) ? Open(feature, unlocked) : Task.CompletedTask;
        }
    }

    Task Open(LobbyFeature feature, bool unlocked)
    {
        Report(feature.Click);
        if (unlocked) return Introduce(feature.Introduction, feature.Unlocked, feature.Name);
        if (feature.Locked != null && !gamestate.OnBoardProgress.IsUnlocked(feature.Content))
            return ShowLocked(feature.ReportedContent == ContentType.NONE ? feature.Content : feature.ReportedContent, feature.Locked, feature.Region);
        Toast("window.coming_soon.label");
        return Task.CompletedTask;
    }

    async Task Introduce(ContentType introduction, Func<WindowStack, FeatureAvailabilityWindow> create, string feature)
    {
        if (await introductions.Introduce(introduction, create)) await applicationNavigation.GoToFeature(feature);
    }

    async Task ShowLocked(ContentType content, Func<WindowStack, FeatureAvailabilityWindow> create, string region)
    {
        if (await introductions.ShowLocked(content, create, LobbyHexMap.Place)) await applicationNavigation.OpenRegionMapAsync(BattleType.HEX_MAP, region);
    }

    void Report(LobbyClick click) => analyticsManager.Send(analyticsManager.GamePreparationEvents.LobbyClickEvent(click, LobbyHexMap.Place));

    void Toast(string key) => toastManager.Show(new Toast { Description = key });
}
