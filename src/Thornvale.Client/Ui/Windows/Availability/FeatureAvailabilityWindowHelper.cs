using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Windows;

/// <summary>The windows that introduce the features of the game, closed and open.</summary>
public static class FeatureAvailabilityWindowHelper
{
    const string Texts = "functionalities_locked.", Guide = "wanda";

    /// <summary>Who keeps which feature. The others are shown by whoever explains them.</summary>
    static readonly Dictionary<string, string> Keepers = new()
    {
        ["market"] = "shopkeeper", ["library"] = "librarian", ["lexicon"] = "librarian", ["nest"] = "dragon", ["training"] = "kani", ["guild"] = "aleus", ["guild_wars"] = "aleus",
        ["pvp"] = "aya", ["dungeons"] = "walter", ["tavern"] = "cook", ["referrals"] = "sheep", ["inbox"] = "postman",
    };

    public static FeatureAvailabilityWindow CreateGuildLockedWindow(WindowStack windows) => Locked(windows, "guilds", "guild");
    public static FeatureAvailabilityWindow CreateGuildUnlockedWindow(WindowStack windows) => Unlocked(windows, "guilds", "guild");
    public static FeatureAvailabilityWindow CreateGuildWarsLockedWindow(WindowStack windows) => Locked(windows, "guild_wars", "guild_wars");
    public static FeatureAvailabilityWindow CreateGuildWarsUnlockedWindow(WindowStack windows) => Unlocked(windows, "guild_wars", "guild_wars");
    public static FeatureAvailabilityWindow CreateDungeonLockedWindow(WindowStack windows) =>
        Locked(windows, "goliath_rift", "dungeons", Texts + "rift_goliath.window_description");
    public static FeatureAvailabilityWindow CreatePvpLockedWindow(WindowStack windows) => Locked(windows, "arena", "pvp");
    public static FeatureAvailabilityWindow CreatePvpUnlockedWindow(WindowStack windows) => Unlocked(windows, "arena", "pvp");
    public static FeatureAvailabilityWindow CreateMarketLockedWindow(WindowStack windows) => Locked(windows, "market", "market");
    public static FeatureAvailabilityWindow CreateMarketUnlockedWindow(WindowStack windows) => Unlocked(windows, "market", "market");
    public static FeatureAvailabilityWindow CreateTrainingArenaLockedWindow(WindowStack windows) => Locked(windows, "training", "training");
    public static FeatureAvailabilityWindow CreateTrainingArenaUnlockedWindow(WindowStack windows) => Unlocked(windows, "training", "training");
    public static FeatureAvailabilityWindow CreateDragonsLockedWindow(WindowStack windows) => Locked(windows, "dragons", "nest");
    public static FeatureAvailabilityWindow CreateDragonsUnlockedWindow(WindowStack windows) => Unlocked(windows, "dragons", "nest");
    public static FeatureAvailabilityWindow CreateMissionsLockedWindow(WindowStack windows) => Locked(windows, "quests", "missions");
    public static FeatureAvailabilityWindow CreateMissionsUnlockedWindow(WindowStack windows) => Unlocked(windows, "quests", "missions");
    public static FeatureAvailabilityWindow CreateTavernLockedWindow(WindowStack windows) => Locked(windows, "dragons_tavern", "tavern");
    public static FeatureAvailabilityWindow CreateCrystaliumLockedWindow(WindowStack windows) =>
        Locked(windows, "crystalium", "arena", Texts + "crystalium.description");
    public static FeatureAvailabilityWindow CreateCrystaliumUnlockedWindow(WindowStack windows) => Unlocked(windows, "crystalium", "arena");
    public static FeatureAvailabilityWindow CreateHeroesIndexUnlockedWindow(WindowStack windows) =>
        Introduce(windows, "heroes_index.labels.title", Texts + "lexicon.description", "lexicon");
    public static FeatureAvailabilityWindow CreateLibraryUnlockedWindow(WindowStack windows) =>
        Introduce(windows, "library.title", Texts + "library.description", "library");
    public static FeatureAvailabilityWindow CreateReferralsUnlockedWindow(WindowStack windows) =>
        Introduce(windows, "referrals.icon.label", Texts + "friends.description", "referrals");
    public static FeatureAvailabilityWindow CreateInboxUnlockedWindow(WindowStack windows) =>
        Introduce(windows, "inbox.icon.label", Texts + "inbox.description", "inbox");

    public static FeatureAvailabilityWindow CreateRiftLockedWindow(WindowStack windows, string mapId) => new(windows)
    {
        MainTitleLocked = $"region.{mapId}.name",
        AuxTitleLocked = $"{Texts}{mapId}.window_subtitle",
        Message = $"region.{mapId}.description",
        GraphicAssetName = $"realm_{mapId}",
        Option1 = ButtonConfigHelper.EmptyCancel(Texts + "cancel_button"),
        Option2 = ButtonConfigHelper.Default(Texts + "go_to_button"),
    };

    public static FeatureAvailabilityWindow CreateRiftUnlockedWindow(WindowStack windows, string mapId) => new(windows)
    {
        Status = FeatureStatus.UNLOCKED,
        MainTitleUnlocked = $"region.{mapId}.name",
        Message = $"region.{mapId}.description",
        GraphicAssetName = $"realm_{mapId}",
        Option2 = ButtonConfigHelper.Ok(Texts + "try_button"),
    };

    static FeatureAvailabilityWindow Locked(WindowStack windows, string feature, string picture, string? message = null) => new(windows)
    {
        MainTitleLocked = $"{Texts}{feature}.window_title",
        AuxTitleLocked = $"{Texts}{feature}.window_subtitle",
        Message = message ?? $"{Texts}{feature}.window_description",
        GraphicAssetName = Picture(picture), Keeper = Keepers.GetValueOrDefault(picture, Guide),
        Option1 = ButtonConfigHelper.EmptyCancel(Texts + "cancel_button"),
        Option2 = ButtonConfigHelper.Default(Texts + "go_to_button"),
    };

    static FeatureAvailabilityWindow Unlocked(WindowStack windows, string feature, string picture) =>
        Introduce(windows, $"{Texts}{feature}.window_title_unlocked", $"{Texts}{feature}.window_description", picture);

    static FeatureAvailabilityWindow Introduce(WindowStack windows, string title, string message, string picture) => new(windows)
    {
        Status = FeatureStatus.UNLOCKED,
        MainTitleUnlocked = title,
        Message = message,
        GraphicAssetName = Picture(picture), Keeper = Keepers.GetValueOrDefault(picture, Guide),
        Option2 = ButtonConfigHelper.Ok(Texts + "try_button"),
    };

    /// <summary>The large picture of a feature.</summary>
    public static string Picture(string feature) => $"feature_{feature}_large";
}
