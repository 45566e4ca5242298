using Thornvale.Core.Model.Promotions;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Services.Promotions;

/// <summary>Sells a package, or gives it away. It answers whether the player has it now.</summary>
public class OfferWindow(Offer offer, OfferSale sale) : IQuestion<bool>
{
    public Offer Offer => offer;
    protected OfferSale Sale => sale;

    public virtual IReadOnlyList<RewardItem> Items => offer.Package.Items;

    /// <summary>The names of those that are shown apart from the others.</summary>
    public IReadOnlyCollection<string> FeaturedItems => offer.Content switch
    {
        CrmContentSpecialOfferMessage content => content.FeaturedItems,
        CrmContentSpecialFreeOfferMessage content => content.FeaturedItems,
        _ => [],
    };

    /// <summary>It stays open when he changes his mind or the store refuses.</summary>
    public virtual Task<Result> Buy() => Buy(offer.Package.PackageId);

    protected async Task<Result> Buy(string packageId)
    {
        var answer = await sale.Buy(packageId, offer);
        if (answer is { Success: true, Data: true }) sale.Windows.Answer(this, true).Forget();
        return answer;
    }

    public Task ShowDetails(RewardItem item) => sale.ShowDetails(item);
    public void Close() => sale.Windows.Answer(this, false).Forget();

    /// <summary>The offer is over. Other windows stay, also those that were opened over this one.</summary>
    public void End() => sale.Windows.Close(this).Forget();
}
