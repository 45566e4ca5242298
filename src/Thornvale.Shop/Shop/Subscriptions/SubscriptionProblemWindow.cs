using Thornvale.Client.Contracts.Shop;

namespace Thornvale.Shop.Shop.Subscriptions;

/// <summary>The next month of a subscription could not be paid.</summary>
public sealed class SubscriptionProblemWindow(WindowStack windowStack, ApplicationNavigation navigation) : IQuestion<SubscriptionProblemWindow.Result>
{
    public enum Result { DEFAULT, OPEN_SETTINGS }

    /// <summary>Or silver.</summary>
    public bool PrimeGold { get; init; }

    public void Close() => windowStack.Answer(this, Result.DEFAULT).Forget();

    /// <summary>The subscription has ended by then: the shop has it, and all others, too.</summary>
    public async Task OpenSubscriptions()
    {
        await windowStack.Answer(this, Result.OPEN_SETTINGS);
        navigation.OpenShop(ShopSceneParameters.Mode.SUBSCRIPTIONS);
    }
}
