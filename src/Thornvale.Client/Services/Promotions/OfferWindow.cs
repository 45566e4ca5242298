using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Client.Services.Promotions;

/// <summary>Sells a package, or gives it away. It answers whether the player has it now.</summary>
public class OfferWindow(Offer offer, OfferSale sale) : IQuestion<bool>, IChanges
{
    bool _isBuying;

    public event Action? OnChange;

    /// <summary>What the screen shows before it closes because the player has bought it.</summary>
    public Func<Task>? Celebrate { get; set; }

    public Offer Offer => offer;
    /// <summary>As the server last told it.</summary>
    public CrmPromotion Promotion { get; private set; } = offer.Promotion;
    public CrmWindowContent Content => (CrmWindowContent)Promotion.Content;
    protected OfferSale Sale => sale;

    public virtual IReadOnlyList<RewardItem> Items => offer.Kind.Arrange(Promotion, offer.Package.Items);

    /// <summary>A button that is off still takes clicks, and tells why.</summary>
    public virtual bool CanBuy => !offer.Package.IsSoldOut;

    /// <summary>Ends the keys of those words, pictures and colours that are others now. What has no such key stays as it is.</summary>
    public virtual string State => "";

    /// <summary>The key of what its button says; empty for the price.</summary>
    public virtual string ButtonIds => offer.Package.PriceWithCurrency.Length > 0 ? "" : "crm.window.button_claim";

    /// <summary>It tells how long it still lasts.</summary>
    public virtual bool HasEnd => offer.Package.EndTimestamp > 0;

    /// <summary>It has more to say about how it works.</summary>
    public virtual bool HasHelp => false;
    public virtual Task ShowHelp() => Task.CompletedTask;

    public virtual Task<Result> Buy() => Buy(offer.Package.PackageId);

    /// <summary>It stays open when the player changes his mind or the store refuses.</summary>
    public async Task<Result> Buy(string packageId)
    {
        var answer = await Purchase(packageId, async () =>
        {
            if (Celebrate != null) await Celebrate();
            await sale.Windows.Answer(this, true);
        });
        if (answer is not { Success: true, Data: true }) Refresh();
        return answer;
    }

    /// <param name="then">What follows when he has bought it.</param>
    protected async Task<Result<bool>> Purchase(string packageId, Func<Task>? then = null)
    {
        _isBuying = true; // who has bought the last one is not told that the offer is over, and sees its farewell
        try
        {
            var answer = await sale.Buy(packageId, offer);
            if (then != null && answer is { Success: true, Data: true }) await then();
            return answer;
        }
        finally { _isBuying = false; }
    }

    public virtual Task ShowDetails(RewardItem item) => sale.ShowDetails(item);
    public void Close() => sale.Windows.Answer(this, false).Forget();

    /// <summary>The server has told something new. When the offer is over its window closes, and no other one.</summary>
    public void Refresh()
    {
        if (_isBuying) return;
        if (sale.FindPromotion(Promotion.PromotionId) is not { } promotion)
        {
            sale.Windows.Close(this).Forget();
            return;
        }
        Promotion = promotion;
        OnChange?.Invoke();
    }
}
