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
        ["market"] = "shopkeeper", ["library"] = "librarian", ["lexicon"] = "librarian",
        ["nest"] = "dragon", ["training"] = "kani", ["guild"] = "aleus", ["guild_wars"] = "aleus",
        ["pvp"] = "aya", ["dungeons"] = "walter", ["tavern"] = "cook", ["referrals"] = "sheep", ["inbox"] = "postman",
    };

    public static FeatureAvailabilityWindow CreateGuildLockedWindow(WindowStack windows) => CreateLockedWindow(windows, "guilds", "guild");
    public static FeatureAvailabilityWindow CreateGuildUnlockedWindow(WindowStack windows) => CreateUnlockedWindow(windows, "guilds", "guild");
    public static FeatureAvailabilityWindow CreateGuildWarsLockedWindow(WindowStack windows) => CreateLockedWindow(windows, "guild_wars", "guild_wars");
    public static FeatureAvailabilityWindow CreateGuildWarsUnlockedWindow(WindowStack windows) => CreateUnlockedWindow(windows, "guild_wars", "guild_wars");
    public static FeatureAvailabilityWindow CreateDungeonLockedWindow(WindowStack windows) =>
        CreateLockedWindow(windows, "goliath_rift", "dungeons", Texts + "rift_goliath.window_description");
    public static FeatureAvailabilityWindow CreatePvpLockedWindow(WindowStack windows) => CreateLockedWindow(windows, "arena", "pvp");
    public static FeatureAvailabilityWindow CreatePvpUnlockedWindow(WindowStack windows) => CreateUnlockedWindow(windows, "arena", "pvp");
    public static FeatureAvailabilityWindow CreateMarketLockedWindow(WindowStack windows) => CreateLockedWindow(windows, "market", "market");
    public static FeatureAvailabilityWindow CreateMarketUnlockedWindow(WindowStack windows) => CreateUnlockedWindow(windows, "market", "market");
    public static FeatureAvailabilityWindow CreateTrainingArenaLockedWindow(WindowStack windows) => CreateLockedWindow(windows, "training", "training");
    public static FeatureAvailabilityWindow CreateTrainingArenaUnlockedWindow(WindowStack windows) => CreateUnlockedWindow(windows, "training", "training");
    public static FeatureAvailabilityWindow CreateDragonsLockedWindow(WindowStack windows) => CreateLockedWindow(windows, "dragons", "nest");
    public static FeatureAvailabilityWindow CreateDragonsUnlockedWindow(WindowStack windows) => CreateUnlockedWindow(windows, "dragons", "nest");
    public static FeatureAvailabilityWindow CreateMissionsLockedWindow(WindowStack windows) => CreateLockedWindow(windows, "quests", "missions");
    public static FeatureAvailabilityWindow CreateMissionsUnlockedWindow(WindowStack windows) => CreateUnlockedWindow(windows, "quests", "missions");
    public static FeatureAvailabilityWindow CreateTavernLockedWindow(WindowStack windows) => CreateLockedWindow(windows, "dragons_tavern", "tavern");
    public static FeatureAvailabilityWindow CreateCrystaliumLockedWindow(WindowStack windows) =>
        CreateLockedWindow(windows, "crystalium", "arena", Texts + "crystalium.description");
    public static FeatureAvailabilityWindow CreateCrystaliumUnlockedWindow(WindowStack windows) =>
        Introduce(windows, Texts + "crystalium.window_title_unlocked", Texts + "crystalium.description", "arena");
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
        AuxTitleLocked = $"{RiftTexts(mapId)}.window_subtitle",
        Message = $"{RiftTexts(mapId)}.window_subtitle_unlocked",
        GraphicAssetName = $"realm_{mapId}",
        Option1 = ButtonConfigHelper.EmptyCancel(Texts + "cancel_button"),
        Option2 = ButtonConfigHelper.Default(Texts + "go_to_button"),
    };

    public static FeatureAvailabilityWindow CreateRiftUnlockedWindow(WindowStack windows, string mapId) => new(windows)
    {
        Status = FeatureStatus.UNLOCKED,
        MainTitleUnlocked = $"region.{mapId}.name",
        Message = $"{RiftTexts(mapId)}.window_subtitle_unlocked",
        GraphicAssetName = $"realm_{mapId}",
        Option2 = ButtonConfigHelper.Ok(Texts + "try_button"),
    };

    /// <summary>They are called after those who live there.</summary>
    static string RiftTexts(string mapId) => Texts + mapId switch
    {
        "ashen_woods" => "goliath_rift",
        "profaned_grove" => "phoenix_rift",
        "witch_rift" => "witchs_rift",
        _ => mapId,
    };

    /// <summary>
    /// Tells of any feature by its texts, <c>functionalities_locked.</c> and its name, and its picture, which has the same name if it is not told.
    /// </summary>
    public static FeatureAvailabilityWindow CreateLockedWindow(WindowStack windows, string feature, string? picture = null, string? message = null) => new(windows)
    {
        MainTitleLocked = $"{Texts}{feature}.window_title",
        AuxTitleLocked = $"{Texts}{feature}.window_subtitle",
        Message = message ?? $"{Texts}{feature}.window_description",
        GraphicAssetName = Picture(picture ?? feature), Keeper = Keepers.GetValueOrDefault(picture ?? feature, Guide),
        Option1 = ButtonConfigHelper.EmptyCancel(Texts + "cancel_button"),
        Option2 = ButtonConfigHelper.Default(Texts + "go_to_button"),
    };

    public static FeatureAvailabilityWindow CreateUnlockedWindow(WindowStack windows, string feature, string? picture = null) =>
        Introduce(windows, $"{Texts}{feature}.window_title_unlocked", $"{Texts}{feature}.window_description", picture ?? feature);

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
