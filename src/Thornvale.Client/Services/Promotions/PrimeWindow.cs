using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Services.Promotions;

/// <summary>Tells what prime is good for, and leads to where it is sold. It answers whether the player goes there.</summary>
/// <param name="texts">The words of a promotion; without them the game has its own.</param>
public sealed class PrimeWindow(ApplicationNavigation navigation, WindowStack windows, IReadOnlyDictionary<string, string>? texts = null) : IQuestion<bool>
{
    public IReadOnlyDictionary<string, string> Ids { get; } = texts ?? new Dictionary<string, string>();

    public async Task GoToShop()
    {
        await windows.Answer(this, true);
        navigation.OpenShop(ShopSceneParameters.Mode.SUBSCRIPTIONS);
    }

    public void Close() => windows.Answer(this, false).Forget();
}
