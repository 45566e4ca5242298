namespace Thornvale.Heroes.Index;

/// <summary>The catalogue of all heroes and relics, with what the player has found of it and what he gets for that.</summary>
public sealed class LexiconService(Gamestate gamestate, GameConfig config, ActiveFeaturesService activeFeatures,
    LocalizationManager texts, InGameNotificationsService notifications, PredictCreatureStatsMessage predictMessage,
    LexiconMessages.ClaimHeroRewardMessage heroRewardMessage, LexiconMessages.ClaimFamilyRewardMessage familyRewardMessage,
    LexiconMessages.ClaimRelicRewardMessage relicRewardMessage, ILog log)
{
    public enum RewardState { WAITING, READY, CLAIMED }

    /// <summary>By hero; nothing as long as the server hasn't told.</summary>
    readonly Dictionary<string, Creature?> _predictions = [];

    /// <summary>In the order of the book.</summary>
    public IReadOnlyList<FactionState> Factions { get; private set; } = [];
    /// <summary>The rarest first.</summary>
    public IReadOnlyList<RelicState> Relics { get; private set; } = [];

    public IEnumerable<HeroState> Heroes => Factions.SelectMany(faction => faction.Heroes);
    public Counter HeroesCounter => new(Heroes.Count(hero => hero.Unlocked), Heroes.Count());
    public Counter RelicsCounter => new(Relics.Count(relic => relic.Unlocked), Relics.Count);

    /// <summary>Looks at everything anew: records from before are stale.</summary>
    public void Initialize()
    {
        var owned = gamestate.HeroCollection.AllItems.Select(hero => hero.CreatureConfigId).ToHashSet();
        var newHeroes = gamestate.NotificationCollection.GetNotifications<NewHeroNotificationDetails>().Values.Select(news => news.CreatureConfigId).ToHashSet();
        var heroes = config.GetLexiconHeroes()
            .Select(hero => new HeroState(hero, gamestate.HeroesIndex.Contains(hero.CreatureConfigId),
                owned.Contains(hero.CreatureConfigId), newHeroes.Contains(hero.CreatureConfigId)))
            .ToLookup(hero => hero.Config.Faction);
        foreach (var hero in heroes[CreatureFaction.UNDEFINED]) log.Error($"Hero {hero.Id} is assigned to invalid faction {hero.Config.Faction}.");
        Factions = [.. Enum.GetValues<CreatureFaction>().Where(faction => faction != CreatureFaction.UNDEFINED)
            .Select(faction => new FactionState(faction, [.. Sort(heroes[faction])]))];

        var newRelics = gamestate.NotificationCollection.GetNotifications<NewRelicNotificationDetails>().Values.Select(news => news.RelicId).ToHashSet();
        Relics = [.. config.GetLexiconRelics()
            .Select(relic => new RelicState(relic, gamestate.RelicsIndex.Contains(relic.RelicId), newRelics.Contains(relic.RelicId)))
            .OrderByDescending(relic => relic.Config.Rarity).ThenBy(relic => relic.Id, StringComparer.Ordinal)];
    }

    /// <summary>Forgets what only matters while the book is open.</summary>
    public void Clear() => _predictions.Clear();

    public FactionState? GetFaction(CreatureFaction faction) => Factions.FirstOrDefault(state => state.Faction == faction);
    public HeroState? GetHero(string? heroId) => Heroes.FirstOrDefault(hero => hero.Id == heroId);
    public RelicState? GetRelic(string? relicId) => Relics.FirstOrDefault(relic => relic.Id == relicId);

    // Order

    /// <summary>The rarest first, and among them the largest families.</summary>
    public IEnumerable<HeroState> Sort(IEnumerable<HeroState> heroes)
    {
        HeroState[] all = [.. heroes];
        var families = all.CountBy(hero => hero.Config.FamilyId).ToDictionary();
        var byRarity = all.OrderByDescending(hero => hero.Config.Rarity).ThenByDescending(hero => families[hero.Config.FamilyId]);
        return activeFeatures.IsFeatureActive(Features.LEXICON_FILTER)
            ? ByColor(byRarity) : byRarity.ThenBy(hero => hero.Config.AppearanceId, StringComparer.Ordinal);
    }

    /// <summary>For lists that go through the whole book.</summary>
    public IEnumerable<HeroState> SortFiltered(IEnumerable<HeroState> heroes) => ByColor(heroes.OrderByDescending(hero => hero.Config.Rarity));

    /// <inheritdoc cref="SortFiltered(IEnumerable{HeroState})"/>
    public IEnumerable<RelicState> SortFiltered(IEnumerable<RelicState> relics) =>
        relics.OrderByDescending(relic => relic.Config.Rarity).ThenBy(relic => texts.GetText(LocalizationHelper.RelicName(relic.Config.Name)), texts.ByName);

    IOrderedEnumerable<HeroState> ByColor(IOrderedEnumerable<HeroState> heroes) =>
        heroes.ThenBy(hero => hero.Config.Color).ThenBy(hero => texts.GetText(LocalizationHelper.CreatureName(hero.Id)), texts.ByName);

    // Rewards

    public RewardState GetRewardState(HeroState hero) => StateOf(gamestate.LexiconRewards.HeroesRewards.Contains(hero.Id), hero.Unlocked);
    public RewardState GetRewardState(RelicState relic) => StateOf(gamestate.LexiconRewards.RelicsRewards.Contains(relic.Id), relic.Unlocked);
    public RewardState GetFamilyRewardState(IReadOnlyCollection<HeroState> family) =>
        StateOf(gamestate.LexiconRewards.FamilyRewards.Contains(family.First().Config.FamilyId), family.All(hero => hero.Unlocked));

    static RewardState StateOf(bool claimed, bool found) => claimed ? RewardState.CLAIMED : found ? RewardState.READY : RewardState.WAITING;

    public IEnumerable<HeroState> GetAllHeroesWithRewards() => Heroes.Where(hero => GetRewardState(hero) == RewardState.READY && GetReward(hero) != null);
    public IEnumerable<RelicState> GetAllRelicsWithRewards() => Relics.Where(relic => GetRewardState(relic) == RewardState.READY && GetReward(relic) != null);

    /// <summary>All members of the families that are complete and not paid for yet.</summary>
    public IEnumerable<HeroState> GetAllFamiliesWithRewards() => Factions
        .SelectMany(faction => faction.Heroes.Where(hero => hero.Config.HasFamily()).GroupBy(hero => hero.Config.FamilyId))
        .Where(family => GetFamilyReward([.. family]) != null && GetFamilyRewardState([.. family]) == RewardState.READY).SelectMany(family => family);

    /// <returns>Nothing for a find that isn't paid for.</returns>
    public RewardItem? GetReward(HeroState hero) => config.LexiconRewardsConfig.GetHeroReward(hero.Config);
    public RewardItem? GetReward(RelicState relic) => config.LexiconRewardsConfig.GetRelicReward(relic.Config.Rarity);
    public RewardItem? GetFamilyReward(IReadOnlyCollection<HeroState> family) =>
        family.Count == LexiconRules.FullFamily ? config.LexiconRewardsConfig.GetFamilyReward(family.First().Config) : null;

    public async Task<Result> ClaimHeroReward(string heroId) => await heroRewardMessage.DecideAsync(new() { HeroId = heroId });
    public async Task<Result> ClaimRelicReward(string relicId) => await relicRewardMessage.DecideAsync(new() { RelicId = relicId });
    public async Task<Result> ClaimFamilyReward(string familyId) => await familyRewardMessage.DecideAsync(new() { FamilyId = familyId });

    // News and predictions

    public void ClearNewHeroNotification(string heroId) => notifications.ClearNotification<NewHeroNotificationDetails>(news => news.CreatureConfigId == heroId);
    public void ClearNewRelicNotification(string relicId) => notifications.ClearNotification<NewRelicNotificationDetails>(news => news.RelicId == relicId);

    /// <summary>What the hero can become, as far as the server has told already.</summary>
    public Creature? GetPrediction(string heroId) => _predictions.GetValueOrDefault(heroId);
    public bool HasAskedFor(string heroId) => _predictions.ContainsKey(heroId);

    public async Task<Result<Creature>> GetMaxOutHeroDataAsync(string heroId, CancellationToken cancel = default)
    {
        _predictions.TryAdd(heroId, null);
        var reply = await predictMessage.SendAsync(new() { CreatureConfigId = heroId }, cancel);
        if (!reply.Success) return reply;
        if (reply.Response?.Creature is not { } hero || hero.CreatureConfigId != heroId)
            return new("Wrong creature config id", $"Was \"{reply.Response?.Creature?.CreatureConfigId}\", expected: \"{heroId}\"", -2);
        return new(_predictions[heroId] = hero);
    }
}
