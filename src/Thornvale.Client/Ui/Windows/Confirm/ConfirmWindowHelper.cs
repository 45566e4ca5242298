using Thornvale.Client.Analytics;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Model.State;

namespace Thornvale.Client.Ui.Windows;

public static class ConfirmWindowHelper
{
    public enum CheckResourceResult { OK, CANCEL, GO_TO_SHOP }

    /// <summary>Whether the player can pay. Who cannot is offered the shop, which the caller opens.</summary>
    /// <param name="context">What he wanted to pay for, such as "hero_level_up".</param>
    public static async Task<CheckResourceResult> CheckResource(WindowStack windowStack, AnalyticsManager analytics, PlayerGameItems playerGameItems,
        string currency, int requiredAmount, string context)
    {
        if (playerGameItems.GetAmount(currency) >= requiredAmount) return CheckResourceResult.OK;
        var question = ConfirmWindow2.Create(windowStack, "less_resource_window.title", "less_resource_window.description",
            ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), ButtonConfigHelper.Default("global.buttons.go_to_shop"));
        analytics.Send(analytics.ShopEvents.NotEnoughCurrency(ShopEvents.NotEnoughCurrencyAction.View, context, currency));
        return await windowStack.PushForResult<ConfirmWindow2.ActionType>(question) == ConfirmWindow2.ActionType.OPTION_2
            ? CheckResourceResult.GO_TO_SHOP
            : CheckResourceResult.CANCEL;
    }
}
