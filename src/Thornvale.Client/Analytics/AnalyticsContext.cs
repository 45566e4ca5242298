using System.Globalization;
using System.Runtime.InteropServices;
using Thornvale.Client.App;
using Thornvale.Client.Services.Attribution;
using Thornvale.Client.Services.Reminders;

namespace Thornvale.Client.Analytics;

/// <summary>
/// What every event says of the game, the computer and the player at that moment. Nothing in it opens the account or names
/// the computer: the installation id is never told, and a random id stands for the device.
/// </summary>
public sealed class AnalyticsContext(LocalizationManager localizationManager, Gamestate gamestate, GameConfig gameConfig, IServerClock serverClock,
    UserAccount userAccount, AppsFlyerService appsFlyerService, SystemNotification systemNotification, TimeProvider time)
{
    // For the whole run, whatever the player changes meanwhile.
    readonly string _language = localizationManager.CurrentLanguage;
    readonly string _deviceLanguage = LanguageName(CultureInfo.InstalledUICulture);
    readonly string _timeZone = GetTimeZone(time.GetLocalNow().Offset);

    public DateTimeOffset Now => time.GetLocalNow();

    /// <summary>The keys and values are what collectors know, slips included.</summary>
    public AnalyticsEvent CreateEvent(string category, string name)
    {
        var (commander, tavern, now) = (gamestate.Commander, gamestate.DragonsTavern, serverClock.CurrentServerTime);
        var randomId = appsFlyerService.IsInitialized ? appsFlyerService.GetId() : "";
        var analyticsEvent = new AnalyticsEvent()
            .AddParam("Event_category", category)
            .AddParam("Game_ID", "MOONLIT_HARBOR")
            .AddParam("Affiliate_ID", "UNKNOWN")
            .AddParam("IP", null)
            .AddParam("Player_ID", userAccount.AnalyticsUserId)
            .AddParam("OS_ID", "Android")
            .AddParam("STORE_ID", "google")
            .AddParam("OS_version", RuntimeInformation.OSDescription)
            .AddParam("Device_category", "Desktop")
            .AddParam("Device_version", $"PC {RuntimeInformation.OSArchitecture}")
            .AddParam("Device_ID", randomId)
            .AddParam("Installation_ID", "None")
            .AddParam("Language_ID", _language)
            .AddParam("Device_language_ID", _deviceLanguage)
            .AddParam("App_version", BuildVersion.FormattedVersion)
            .AddParam("Time_zone", _timeZone)
            .AddParam("Event_name", name)
            .AddParam("Appsflyer_ID", randomId)
            .AddParam("Advertisement_ID", "")
            .AddParam("Guild_id", string.IsNullOrEmpty(gamestate.ClanId) ? "none" : gamestate.ClanId)
            .AddParam("Notifications_enabled", systemNotification.AreNotificationsEnabled ? "True" : "False")
            .AddParam("Energy", Amount("default_energy"))
            .AddParam("Soft_currency", Amount("coin"))
            .AddParam("Hard_currency", Amount("gold"))
            .AddParam("Guild_currency", Amount("guild_coin"))
            .AddParam("Bronze_scroll", Amount("scroll_bronze"))
            .AddParam("Silver_scroll", Amount("scroll_silver"))
            .AddParam("Gold_scroll", Amount("scroll_gold"))
            .AddParam("Platinum_scroll", Amount("scroll_platinum"))
            .AddParam("Diamond_scroll ", Amount("scroll_diamond"))
            .AddParam("Shadow_scroll ", Amount("scroll_astral"))
            .AddParam("Red_scroll ", Amount("scroll_red"))
            .AddParam("Green_scroll ", Amount("scroll_green"))
            .AddParam("Blue_scroll ", Amount("scroll_blue"))
            .AddParam("Yellow_scroll ", Amount("scroll_yellow"))
            .AddParam("Purple_scroll ", Amount("scroll_purple"))
            .AddParam("Apples", Amount("apple"))
            .AddParam("Player_level", commander.Level);
        var cycle = gamestate.ArenaPvpParticipantData.CurrentCycle;
        if (gameConfig.PvpLeaguesConfig.GetLeague(cycle.RankingPoints, cycle.RankingPlace) is { } league)
            analyticsEvent.AddParam("Ranking_pvp", KeyValuePair.Create(league.Id, cycle.RankingPoints));
        return analyticsEvent
            .AddParam("Subscription", gamestate.Subscriptions.GetActiveSubscriptionId(now) ?? "none")
            .AddParam("Skillbook_rare", Amount("skillbook_rare"))
            .AddParam("Skillbook_epic", Amount("skillbook_epic"))
            .AddParam("Skillbook_legendary", Amount("skillbook_legendary"))
            .AddParam("Astraltome_epic", Amount("astraltome_epic"))
            .AddParam("Astraltome_legendary", Amount("astraltome_legendary"))
            .AddParam("Event_currency ", Amount("event_coin"))
            .AddParam("Xp_boost", commander.XpItemBoost is { Active: true } boost ? string.Create(CultureInfo.InvariantCulture, $"on_{boost.Time - now}") : "off")
            .AddParam("Player_power", commander.TeamPower)
            .AddParam("Reroll_rune", Amount("reroll_rune"))
            .AddParam("Relic_currency", Amount("relic_upgrade_material"))
            .AddParam("Blessing_currency", Amount("legend_blessing"))
            .AddParam("Tavern_pass", tavern.PassActive)
            .AddParam("Dragon_fruit", Amounts("fruit_1", "fruit_2", "fruit_3", "fruit_4", "fruit_5"))
            .AddParam("Dragon_meat", Amounts("meat_1", "meat_2", "meat_3", "meat_4", "meat_5"))
            .AddParam("Adventure_level", tavern.AdventureLevel)
            .AddParam("Dragon_essence", Amount("dragon_essence"))
            .AddParam("Arena_coins", Amount("arena_coin"))
            .AddParam("Dragon_list", gamestate.DragonCollection.AllItemsEnumerable.Select(dragon => $"{dragon.DragonConfigId}_{dragon.Level}").ToList())
            .AddParam("Gacha_coins", Amount("special_summon_material"))
            .AddParam("Sacrifice_list", Amounts("sacrifice_rare", "sacrifice_epic", "sacrifice_legendary"));
    }

    /// <summary>As the time-zone database names fixed offsets: with the sign turned round, in whole hours.</summary>
    public static string GetTimeZone(TimeSpan offset) => -(int)Math.Round(offset.TotalHours) switch
    {
        0 => "Etc/GMT",
        var hours => $"Etc/GMT{hours.ToString("+0;-0", CultureInfo.InvariantCulture)}",
    };

    static string LanguageName(CultureInfo culture) => (culture.IsNeutralCulture ? culture : culture.Parent) is { Name: not "" } language ? language.EnglishName : "Unknown";

    int Amount(string item) => gamestate.GameItems.GetAmount(item);
    OrderedDictionary<string, int> Amounts(params ReadOnlySpan<string> items)
    {
        var amounts = new OrderedDictionary<string, int>();
        foreach (var item in items) amounts.Add(item, Amount(item));
        return amounts;
    }
}
