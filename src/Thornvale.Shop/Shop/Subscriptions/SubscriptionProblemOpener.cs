namespace Thornvale.Shop.Shop.Subscriptions;

public sealed class SubscriptionProblemOpener(WindowStack windows, ApplicationNavigation navigation) : INewsOpener
{
    public NotificationType Type => NotificationType.SUBSCRIPTION_PROBLEM;

    public Task Open(InGameNotificationDetails details) => windows.Ask(new SubscriptionProblemWindow(windows, navigation)
    {
        PrimeGold = ((SubscriptionProblemNotificationDetails)details).ProductId.Contains("gold", StringComparison.Ordinal),
    });
}
