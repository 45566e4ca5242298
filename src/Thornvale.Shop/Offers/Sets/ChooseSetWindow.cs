using Newtonsoft.Json.Linq;
using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers.Sets;

/// <summary>Sells the pieces of a gear set that the player chooses. The server remembers his choice.</summary>
public sealed class ChooseSetWindow(Offer offer, OfferSale sale, CrmUpdatePromotionProgressMessage update, GameConfig config,
    ToastManager2 toasts, SignalBus signals) : OfferWindow(offer, sale)
{
    public string SetId => Promotion.GetChosenSet();

    public async Task<Result> ChangeSet()
    {
        var sets = ((CrmContentChooseSetOfferMessage)Content).PotentialGearSet.Sets
            .OrderBy(set => config.GearSetConfig.FindIndex(other => other.SetConfigId == set));
        var chosen = await Sale.Windows.Ask(new SetSelectionWindow(Sale.Windows, [.. sets], SetId));
        if (chosen == null || chosen == SetId) return Result.Ok;
        var progress = new JObject { [OfferProgress.Set] = chosen };
        var answer = await update.DecideAsync(new() { PromotionId = Promotion.PromotionId, Progress = progress });
        if (answer is { Success: true, Response.Promotion: { } promotion } && Sale.FindPromotion(promotion.PromotionId) is { } mine)
        {
            mine.Progress = promotion.Progress;
            signals.Fire(new OnGamestateChangedSignal(update.Name)); // the shop shows the set, too
        }
        return answer;
    }

    public override Task<Result> Buy()
    {
        if (SetId != OfferProgress.NoSet) return base.Buy();
        toasts.Show(new Toast { Description = "game_item.choose_set_offer_chest.have_to_choose.toast" });
        return Task.FromResult(Result.Ok);
    }
}
