using Newtonsoft.Json.Linq;
using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers.Presents;

/// <summary>Sells what others get, who may learn from whom it is. The server is told that before it sells.</summary>
public class PresentWindow(Offer offer, OfferSale sale, CrmUpdatePromotionProgressMessage update) : OfferWindow(offer, sale)
{
    public bool IsAnonymousBuy { get; set; }

    /// <summary>For each of the others, where the buyer gets something himself.</summary>
    public IReadOnlyList<RewardItem> ItemsForOthers => (Content as CrmContentGuildOfferMessage)?.ItemsForOthers ?? [];

    protected virtual JObject Choice => new() { [OfferProgress.Anonymous] = IsAnonymousBuy };
    protected virtual Task<bool> IsSure() => Task.FromResult(true);

    public override async Task<Result> Buy()
    {
        if (!await IsSure()) return Result.Ok;
        var answer = await update.DecideAsync(new() { PromotionId = Promotion.PromotionId, Progress = Choice });
        return answer.Success ? await Pay() : answer;
    }

    protected virtual Task<Result> Pay() => base.Buy();
}
