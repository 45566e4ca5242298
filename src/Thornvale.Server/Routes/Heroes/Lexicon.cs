namespace Thornvale.Server.Routes.Heroes;

/// <summary>Pays for each hero whom the player has met, once.</summary>
sealed class ClaimHeroReward(Prizes prizes) : Route<LexiconMessages.ClaimHeroRewardMessage.Request>
{
    protected override void Handle(PlayerRequest player, LexiconMessages.ClaimHeroRewardMessage.Request request)
    {
        var hero = player.Config.GetLexiconHeroes().FirstOrDefault(hero => hero.CreatureConfigId == request.HeroId);
        player.Claim(prizes, request.HeroId, hero != null && player.State.HeroesIndex.Contains(request.HeroId), rewards => rewards.HeroesRewards,
            () => player.Config.LexiconRewardsConfig.GetHeroReward(hero!));
    }
}

sealed class ClaimRelicReward(Prizes prizes) : Route<LexiconMessages.ClaimRelicRewardMessage.Request>
{
    protected override void Handle(PlayerRequest player, LexiconMessages.ClaimRelicRewardMessage.Request request)
    {
        var relic = player.Config.GetLexiconRelics().FirstOrDefault(relic => relic.RelicId == request.RelicId);
        player.Claim(prizes, request.RelicId, relic != null && player.State.RelicsIndex.Contains(request.RelicId), rewards => rewards.RelicsRewards,
            () => player.Config.LexiconRewardsConfig.GetRelicReward(relic!.Rarity));
    }
}

/// <summary>Pays for a family when all of it has been found.</summary>
sealed class ClaimFamilyReward(Prizes prizes) : Route<LexiconMessages.ClaimFamilyRewardMessage.Request>
{
    protected override void Handle(PlayerRequest player, LexiconMessages.ClaimFamilyRewardMessage.Request request)
    {
        CreatureConfig[] family = [.. player.Config.GetLexiconHeroes().Where(hero => hero.FamilyId == request.FamilyId && hero.HasFamily())];
        var isFound = family.Length == LexiconRules.FullFamily && family.All(hero => player.State.HeroesIndex.Contains(hero.CreatureConfigId));
        player.Claim(prizes, request.FamilyId, isFound, rewards => rewards.FamilyRewards, () => player.Config.LexiconRewardsConfig.GetFamilyReward(family[0]));
    }
}

static class LexiconClaims
{
    /// <param name="claimed">Where the player's claims of this kind are kept.</param>
    public static void Claim(this PlayerRequest player, Prizes prizes, string id, bool isFound, Func<LexiconRewards, List<string>> claimed, Func<RewardItem?> reward)
    {
        if (!isFound) throw new RequestRefused(ServerError.NOT_ALLOWED, "There is still something to be found here.");
        if (claimed(player.State.LexiconRewards).Contains(id)) throw new RequestRefused(ServerError.NOT_ALLOWED, "You have had this gift already.");
        var prize = reward() ?? throw new RequestRefused(ServerError.NOT_FOUND, "Nothing is paid for this.");
        claimed(player.Change(s => s.LexiconRewards)).Add(id);
        prizes.Give(player, [prize]);
    }
}
