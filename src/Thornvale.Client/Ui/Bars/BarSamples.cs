using Thornvale.Client.Analytics;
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
}
