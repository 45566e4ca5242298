using static Thornvale.Client.Analytics.GamePreparationEvents;
using static Thornvale.Heroes.Index.LexiconService;

namespace Thornvale.Heroes.Index.Gifts;

/// <summary>Makes the gifts for finds, with all that the player can do about them.</summary>
public sealed class LexiconGifts(LexiconService lexicon, ToastManager2 toasts, ClaimRewardHelper rewards, ItemTooltipHelper items, AnalyticsManager analytics)
{
    const string Source = "lexicon";

    public Task<Result> ClaimAll(IEnumerable<LexiconGift> gifts) => rewards.ClaimAll(gifts.Select(gift => gift.Click()), Source);

    /// <returns>Nothing for a find that brings nothing.</returns>
    public LexiconGift? Of(HeroState hero) =>
        Create(lexicon.GetReward(hero), lexicon.GetRewardState(hero), () => lexicon.ClaimHeroReward(hero.Id), "lexicon.waiting.button",
            (action, item) => Report(action, "hero", hero.Config.FamilyId, $"{hero.Config.Color}", hero.Config.Rarity, item));

    /// <param name="family">All of it.</param>
    public LexiconGift? Of(IReadOnlyCollection<HeroState> family)
    {
        var member = family.First().Config;
        return Create(lexicon.GetFamilyReward(family), lexicon.GetFamilyRewardState(family),
            () => lexicon.ClaimFamilyReward(member.FamilyId), "lexicon.claim_not_ready.toast",
            (action, item) => Report(action, "set", member.FamilyId, "All", member.Rarity, item));
    }

    public LexiconGift? Of(RelicState relic) =>
        Create(lexicon.GetReward(relic), lexicon.GetRewardState(relic), () => lexicon.ClaimRelicReward(relic.Id), "lexicon.waiting.button", (_, _) => { });

    LexiconGift? Create(RewardItem? item, RewardState state, Func<Task<Result>> claim, string waiting, Action<LexiconAction, RewardItem> report)
    {
        return item == null ? null : new(item, state, Click, Show);

        async Task<Result> Click()
        {
            if (state == RewardState.WAITING) toasts.Show(new Toast { Description = waiting });
            if (state != RewardState.READY) return Result.Ok;
            report(LexiconAction.Claim, item);
            var result = await claim();
            if (result.Success) rewards.ShowClaimRewards([item], Source);
            return result;
        }

        Task Show()
        {
            report(LexiconAction.View, item);
            return items.OpenItemWindowAsync(item, "HEROES_INDEX");
        }
    }

    void Report(LexiconAction action, string type, string setId, string color, CreatureRarity rarity, RewardItem item) =>
        analytics.Send(analytics.GamePreparationEvents.LexiconReward(action, type, setId, color, item.Name, item.Amount, rarity));
}
