using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers.Banks;

/// <summary>Sells what has accumulated, as soon as there is enough of it.</summary>
public sealed class BankWindow(Offer offer, OfferSale sale, ToastManager2 toasts) : OfferWindow(offer, sale)
{
    public Accumulator Bank => ((CrmContentAccumulatorOffer)Content).Accumulator;
    public int Points => Promotion.GetPoints();
    public bool IsFull => Points >= Bank.Limit;
    public bool IsAvailable => Points >= Bank.BuyThreshold;
    public override string State => IsFull ? "_full" : "";
    public override bool CanBuy => base.CanBuy && IsAvailable;
    public override IReadOnlyList<RewardItem> Items => ((CrmContentAccumulatorOffer)Content).Package.Items;

    public override Task<Result> Buy()
    {
        if (IsAvailable) return base.Buy();
        toasts.Show(new Toast { Description = "piggy_bank_threshold_not_reached.label" });
        return Task.FromResult(Result.Ok);
    }
}
