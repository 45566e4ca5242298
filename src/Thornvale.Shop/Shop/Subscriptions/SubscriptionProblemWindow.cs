using Thornvale.Client.Services.Shop;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Shop.Shop.Subscriptions;

/// <summary>The next month of a subscription could not be paid.</summary>
public sealed class SubscriptionProblemWindow(WindowStack windowStack, SubscriptionManagement management) : IQuestion<SubscriptionProblemWindow.Result>
{
    public enum Result { DEFAULT, OPEN_SETTINGS }

    /// <summary>Or silver.</summary>
    public bool PrimeGold { get; init; }

    public void Close() => windowStack.Answer(this, Result.DEFAULT).Forget();

    /// <summary>The store's own page comes when the window has gone.</summary>
    public async Task<Core.Shared.Result> OpenSystemSubscriptions()
    {
        await windowStack.Answer(this, Result.OPEN_SETTINGS);
        return await management.Open();
    }
}
