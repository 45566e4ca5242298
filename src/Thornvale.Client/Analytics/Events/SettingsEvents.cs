/*
 * Builds the events for opening and changing settings, for the profile's buttons and tabs, and for
 * ignoring chat. The three SettingUseEvent overloads form a chain: bool becomes a SettingSwitch,
 * that becomes text, and the string overload creates the event.
 */
namespace Thornvale.Client.Analytics;

/// <summary>The settings of a battle and of the profile.</summary>
public sealed class SettingsEvents(AnalyticsContext context) : EventBase(context, EventCategories.SETTINGS)
{
    public enum SettingSwitch { Off, On, Click }
    public enum ChatIgnoreAction { Ignore, Report, Unblock }
    public enum ChatIgnoreMessageType { Message, Summoning, HeroLevelUp, Equipment, Fusion, Settings }

    /// <summary>
    /// The source is fixed, so this event fits only settings opened from the battlefield.
    /// </summary>
    public AnalyticsEvent OpenSettingsEvent() => CreateEvent("settings").AddParam("Source", "BattlefieldScene");
    public AnalyticsEvent SettingUseEvent(string option, bool value) => SettingUseEvent(option, value ? SettingSwitch.On : SettingSwitch.Off);

    /// <summary>
    /// Turning the switch into text selects the string overload; passing the enum itself would make
    /// this method call itself without end. Source is added on this path, so the bool overload gets
    /// it too.
    /// </summary>
    public AnalyticsEvent SettingUseEvent(string option, SettingSwitch settingSwitch) =>
        SettingUseEvent(option, $"{settingSwitch}").AddParam("Source", "BattlefieldScene");

    /// <summary>
    /// Called directly, this sends no Source, which suits a setting changed outside a battle.
    /// </summary>
    public AnalyticsEvent SettingUseEvent(string option, string settingSwitch) =>
        CreateEvent("setting_use").AddParam("Option", option).AddParam("Switch", settingSwitch);

    public AnalyticsEvent CommunityUseEvent(string button) => CreateEvent("community_use").AddParam("Button", button);
    public AnalyticsEvent AccountUseEvent(string button) => CreateEvent("account_use").AddParam("Button", button);
    public AnalyticsEvent TabSwitchEvent(string name) => CreateEvent("tab_switch_profile").AddParam("Tab_name", name);
    public AnalyticsEvent ProfileInfoButtonEvent(string type) => CreateEvent("profile_info_button").AddParam("Type", type);

    public AnalyticsEvent ChatIgnoreEvent(ChatIgnoreAction action, string content, string userId, ChatIgnoreMessageType type, string where) =>
        CreateEvent("chat_ignore").AddParam("Action", action).AddParam("Content", content).AddParam("User_afflicted", userId).AddParam("Type", type)
            .AddParam("Where", where);
}
