using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Services.Shop;

/// <summary>The store's page on which players see their subscription and end it.</summary>
public sealed class SubscriptionManagement(PurchaseService store, WindowStack windows, Gamestate gamestate, GameConfig config,
    LocalizationManager texts, IServerClock clock)
{
    public async Task<Result> Open()
    {
        if (gamestate.Subscriptions.GetUpgradeableSubscriptionId() is not { } id)
        {
            await windows.Ask(ConfirmWindow2.Create(windows, "store.subscriptions.title", "store.subscriptions.none",
                ButtonConfigHelper.Ok("global.confirm_window.ok")));
            return Result.Ok;
        }
        var answer = await windows.Ask(Describe(id, gamestate.Subscriptions.GetItem(id)!));
        return answer == ConfirmWindow2.ActionType.OPTION_2 ? await store.EndSubscription(id) : Result.Ok;
    }

    public GenericContentWindow Describe(string id, Subscription subscription)
    {
        var (name, goesOn) = (config.SubscriptionsConfig.Find(offer => offer.TrialId == id)?.Id ?? id, subscription.Status == SubscriptionStatus.ACTIVE);
        return new(windows)
        {
            Title = "store.subscriptions.title",
            Content = new DetailCard($"shop.subscription.{name}.title")
            {
                Look = new(name, CreatureRarity.LEGENDARY),
                Description = texts.GetText(goesOn ? "store.subscriptions.goes_on" : "store.subscriptions.ends"),
            },
            Timer = () => texts.GetText(goesOn ? "store.subscriptions.next" : "shop.subscription.cancel_timer",
                texts.FormatAsTimer(Math.Max(0, subscription.ExpireTimestamp - clock.CurrentServerTime), 2)),
            Option1 = ButtonConfigHelper.EmptyCancel("store.subscriptions.back"),
            Option2 = goesOn ? ButtonConfigHelper.Quit("store.subscriptions.end") : null,
        };
    }
}
