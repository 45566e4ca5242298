using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Shop;
using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Model.State;

namespace Thornvale.Shop.Shop.Subscriptions;

public sealed class SubscriptionProblemOpener(WindowStack windows, SubscriptionManagement management) : INewsOpener
{
    public NotificationType Type => NotificationType.SUBSCRIPTION_PROBLEM;

    public Task Open(InGameNotificationDetails details) => windows.Ask(new SubscriptionProblemWindow(windows, management)
    {
        PrimeGold = ((SubscriptionProblemNotificationDetails)details).ProductId.Contains("gold", StringComparison.Ordinal),
    });
}
