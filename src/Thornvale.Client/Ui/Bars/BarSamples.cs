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
    public static NotificationBar NotificationBar() =>
        new("notification.playtime_reward.title", "notification.playtime_reward.description", "feature_calendar", OnClickAction: null)
        {
            Parameters =
            [
                "\n<sprite name=\"item_coin_icon_small\"> Coins <color=#DCC992>x1,500</color>",
                "\n<sprite name=\"item_gold_icon_small\"> Gems <color=#DCC992>x20</color>",
            ],
        };
}
