using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Ui.Bars;

[GallerySamples]
static class BarSamples
{
    public static CustomActionBottomBar CustomActionBottomBar(ApplicationNavigation navigation, AnalyticsManager analytics)
    {
        CustomButton refresh = new(() => Task.CompletedTask, ButtonConfigHelper.BuyHard(50, "windows.filtering.clear")) { FreeUses = ["2", "3"] };
        return new("Gallery", navigation, analytics, new(() => Task.CompletedTask, ButtonConfigHelper.Default("windows.filtering.filter")), refresh);
    }

    /// <summary>With two prizes, which take the most room.</summary>
    public static NotificationBar NotificationBar(LocalizationManager texts)
    {
        string Line(string item, int amount) =>
            $"\n<sprite name=\"item_{item}_icon_small\"> {texts.GetTextOrWords(LocalizationHelper.GameItemName(item))} <color=#DCC992>x{texts.FormatAsNumber(amount)}</color>";
        return new("notification.playtime_reward.title", "notification.playtime_reward.description", "feature_calendar", OnClickAction: null)
        {
            Parameters = [Line("coin", 1500), Line("gold", 20)],
        };
    }
}
