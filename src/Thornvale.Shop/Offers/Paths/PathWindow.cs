using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers.Paths;

public sealed class PathWindow(Offer offer, OfferSale sale, PathOfferClaimFreeRewardMessage claim, ToastManager2 toasts, ToastMessageCreator prizes,
    AnalyticsManager analytics) : OfferWindow(offer, sale)
{
    PathOfferContent Path => (PathOfferContent)Content;

    public IEnumerable<PathStep> Steps
    {
        get
        {
            var next = Promotion.GetNextStep();
            foreach (var (index, step) in Path.Path.Index())
            {
                var place = index < next ? PathStep.Place.TAKEN : index == next ? PathStep.Place.NEXT : PathStep.Place.LOCKED;
                if (step.FreeItem != null) yield return Step(step.FreeItem, "", "");
                else if (step.PaidPackage is { Items: [var first, ..] } package)
                    yield return Step(first, package.Id, Sale.Find(package.Id)?.PriceWithCurrency ?? "");

                PathStep Step(RewardItem prize, string packageId, string price) => new(index, prize, packageId, price, place,
                    step.Assets.GetValueOrDefault(place == PathStep.Place.NEXT ? "ActiveImage" : "InactiveImage", ""),
                    step.Assets.GetValueOrDefault(place == PathStep.Place.TAKEN ? "ActiveRoadToNext" : "InactiveRoadToNext", ""));
            }
        }
    }

    public async Task<Result> Take(PathStep step)
    {
        if (step.At == PathStep.Place.LOCKED)
        {
            Report(step, "Not_available");
            toasts.Show(new Toast { Description = "crm.path_offer_window.tile.locked" });
            return Result.Ok;
        }
        if (step.At == PathStep.Place.TAKEN) return Result.Ok;
        return step.IsFree ? await Claim(step) : await BuyStep(step);
    }

    async Task<Result> Claim(PathStep step)
    {
        var answer = await claim.DecideAsync(new() { PromotionId = Promotion.PromotionId, Index = step.Index });
        Report(step, "Claim");
        if (answer is { Success: true, Response: { } response }) prizes.CreateRewardAddToast(response.Rewards);
        return answer;
    }

    async Task<Result> BuyStep(PathStep step)
    {
        Report(step, "Buy");
        var answer = await Purchase(step.PackageId);
        Refresh();
        return answer;
    }

    void Report(PathStep step, string action) => analytics.Send(analytics.ShopEvents.PathRewards(action, step.IsFree ? "Free" : step.Price,
        step.Prize.Name, step.Prize.Amount, $"{step.Index}_tile_{Path.Path.Count}", Promotion.PromotionId));
}
