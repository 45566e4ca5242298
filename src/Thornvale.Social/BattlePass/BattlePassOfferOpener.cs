using Thornvale.Client.Contracts.Events;
using Thornvale.Client.Services.BattlePass;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Social.BattlePass;

/// <summary>Offers the pass when the server wants to remind the player of it. Who has it is left alone.</summary>
public sealed class BattlePassOfferOpener(BattlePassService passes, BattlePassOfferWindowHelper offers, ApplicationNavigation navigation,
    BackButtonManager back) : IPromotionOpener
{
    public Type Content => typeof(BattlePassOfferContent);

    /// <summary>It waits for its price.</summary>
    public bool CanOpen(CrmPromotion promotion) =>
        ((BattlePassOfferContent)promotion.Content).BattlePassType is var type && (!passes.CanUnlockPremiumPass(type) || passes.GetPackageInfo(type) != null);

    public async Task Open(CrmPromotion promotion)
    {
        var type = ((BattlePassOfferContent)promotion.Content).BattlePassType;
        if (await offers.Show(type, $"{back.GetActiveFeature()}-auto", $"{promotion.PromotionId}", promotion.PromotionSeriesId) is { Success: true, Data: true })
            navigation.OpenBattlePassPanel(new BattlePassSceneParameters { Type = type });
    }
}
