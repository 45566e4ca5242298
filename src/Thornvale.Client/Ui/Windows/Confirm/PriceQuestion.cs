using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Panels;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Something costs something: the player is asked, and told what he lacks, before it happens.</summary>
public sealed class PriceQuestion(WindowStack windowStack, NotEnoughResources resources, ProcessingPanelHelper processing)
{
    /// <param name="parameters">Of the message.</param>
    /// <param name="windowId">Names the purchase where the player lacks something.</param>
    /// <returns>Also fine when the player does not want it.</returns>
    public async Task<Result> Buy(Price price, string title, string message, string button, string windowId, Func<Task<Result>> buy, params List<string> parameters)
    {
        var question = ConfirmWindow2.Create(windowStack, title, message,
            ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), ButtonConfigHelper.Buy(price, button));
        question.MessageParameters = parameters;
        if (await windowStack.Ask(question) != ConfirmWindow2.ActionType.OPTION_2 || !await resources.Covers(price, windowId)) return Result.Ok;
        return await processing.During(buy);
    }
}
