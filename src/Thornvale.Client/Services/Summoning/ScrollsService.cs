using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Switches;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Messages;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Services.Summoning;

/// <summary>Which scrolls the altar shows, what may come out of them, and how they are opened.</summary>
public sealed class ScrollsService(GameConfig config, Gamestate gamestate, IServerClock clock, ShardService shards, ABTestService trials, InGameNotificationsService notifications,
    GetScrollPotentialHeroesMessage potentialHeroes, OpenScrollsMessage open, OpenShardScrollsMessage openFromShards, BuyAndOpenScrollMessage buyAndOpen)
{
    /// <summary>As many are opened at once.</summary>
    public const int MULTIPLE_SCROLLS_COUNT = 10;

    static readonly string[] AllowedToBuy = ["scroll_bronze", "scroll_silver", "scroll_gold", "scroll_platinum"];

    Dictionary<string, List<string>> _heroesFromScrolls = [];
    /// <summary>Until then no other hero joins those that are known.</summary>
    long _heroesValidUntil = long.MaxValue;

    public string[] GetValidScrolls() => Ids(scroll => scroll.Visibility != ScrollVisibility.HIDDEN);

    public string[] GetVisibleScrolls() => Ids(scroll => IsVisible(scroll, GetScrollsAmount(scroll.ScrollId!)) && config.GameItemsConfig.GetType(scroll.ScrollId!) is null or { IsAvailable: true });

    /// <summary>For <see cref="ShardService.GetShards"/>.</summary>
    public List<(string ItemId, bool Always)> GetVisibleScrollShards() => [.. Ids(scroll => IsVisible(scroll, shards.GetCurrentAmount(scroll.ScrollId!))).Select(id => (id, true))];

    public string[] GetBoostedScrolls(ScrollBoostType boostType) => Ids(scroll => scroll.Visibility != ScrollVisibility.HIDDEN && TakesPart(scroll, boostType));
    public bool IsAvailableToBuy(string scrollId) => AllowedToBuy.Contains(scrollId);
    public int GetScrollsAmount(string scrollId) => gamestate.GameItems.GetAmount(scrollId);

    public CreatureRarity[] GetScrollPossibleRarities(string scrollId) =>
        [.. (config.ScrollsConfig.Get(scrollId).HeroesProbabilities ?? []).Where(chance => chance.Value > 0).Select(chance => chance.Key)];

    /// <summary>The one that comes least often.</summary>
    public CreatureRarity GetHighestRarityOnScroll(string scrollId) =>
        (config.ScrollsConfig.Get(scrollId).HeroesProbabilities ?? []).Where(chance => chance.Value is > 0 and < 1).OrderBy(chance => chance.Value).FirstOrDefault().Key;

    /// <summary>With the boost: the lowest other rarity gives way to the one that comes more often.</summary>
    public IReadOnlyDictionary<CreatureRarity, float> GetHeroesProbabilities(string scrollId, ActiveScrollBoost activeBoost)
    {
        var scroll = config.ScrollsConfig.Get(scrollId);
        var chances = scroll.HeroesProbabilities ?? [];
        if (activeBoost.Type is not (ScrollBoostType.RARITY_BOOST or ScrollBoostType.RARITY_BOOST_ASTRAL) || !TakesPart(scroll, activeBoost.Type)
            || chances.GetValueOrDefault(activeBoost.Rarity) <= 0) return chances;
        var boosted = new Dictionary<CreatureRarity, float>(chances) { [activeBoost.Rarity] = Math.Min(1, activeBoost.Multiplier * chances[activeBoost.Rarity]) };
        var others = boosted.Where(chance => chance.Key != activeBoost.Rarity && chance.Value > 0).Select(chance => chance.Key).Order().ToArray();
        if (others.Length > 0) boosted[others[0]] = Math.Max(0, 1 - boosted.Where(chance => chance.Key != others[0]).Sum(chance => chance.Value));
        return boosted;
    }

    public bool IsScrollLegendBlessed(string scrollId, ScrollBoostType activeBoost)
    {
        var scroll = config.ScrollsConfig.Get(scrollId);
        bool isBlessed = activeBoost is ScrollBoostType.FREE_BLESSING or ScrollBoostType.FREE_BLESSING_ASTRAL && TakesPart(scroll, activeBoost)
            || GetScrollsAmount("legend_blessing") > 0 && scroll.Features?.Contains(ScrollFeature.BLESSING) == true;
        return isBlessed && GetScrollPossibleRarities(scrollId).Contains(CreatureRarity.LEGENDARY);
    }

    /// <summary>Scrolls with the same one share a streak.</summary>
    public string GetPityId(string scrollId) => config.ScrollsConfig.Get(scrollId).Pity is { Id.Length: > 0 } pity ? pity.Id : scrollId;
    public Pity? GetPityForScrollId(string scrollId) => config.ScrollsConfig.Get(GetPityId(scrollId)).Pity;
    public int GetUnluckyStreakForScrollId(string scrollId) => gamestate.PitySystem.UnluckyScrollsStreak.GetValueOrDefault(GetPityId(scrollId));

    public PitySystemState GetPitySystemState(string scrollId)
    {
        var (streak, pity) = (GetUnluckyStreakForScrollId(scrollId), GetPityForScrollId(scrollId) ?? new());
        if (pity.Guarantee > 0 && streak > 0 && streak >= pity.Guarantee - 1) return PitySystemState.GUARANTEE;
        if (pity.Guarantee > 0 && streak > 0 && streak >= pity.Threshold) return PitySystemState.THRESHOLD;
        return pity.Threshold > 0 && trials.IsInGroup("scroll-pity-system", "show_always") ? PitySystemState.THRESHOLD : PitySystemState.INACTIVE;
    }

    /// <summary>Asked for once, until another hero can come out. Without an answer nobody is known.</summary>
    public async Task<IReadOnlyDictionary<string, List<string>>> GetHeroesFromScrolls(IEnumerable<string> scrolls, CancellationToken cancel = default)
    {
        long now = clock.CurrentServerTime;
        if (_heroesFromScrolls.Count > 0 && now < _heroesValidUntil) return _heroesFromScrolls;
        var answer = await potentialHeroes.SendAsync(new() { Scrolls = [.. scrolls] }, cancel);
        if (!answer.Success) return new Dictionary<string, List<string>>();
        _heroesFromScrolls = answer.Response.Rewards;
        _heroesValidUntil = _heroesFromScrolls.Values.SelectMany(heroes => heroes).Select(hero => config.GameItemsConfig.GetType(hero)?.AvailableFrom ?? 0)
            .Where(from => from > now).DefaultIfEmpty(long.MaxValue).Min();
        return _heroesFromScrolls;
    }

    public async Task<Result<OpenScrollResult>> OpenScrollAsync(string scrollId, int amount, CancellationToken cancel = default) =>
        Read(await open.SendAsync(new() { ScrollId = scrollId, Amount = amount }, cancel));

    public async Task<Result<OpenScrollResult>> OpenScrollFromShardAsync(string scrollId, CancellationToken cancel = default) =>
        Read(await openFromShards.SendAsync(new() { ShardId = scrollId }, cancel));

    /// <param name="removeNotifications">The altar itself shows who has come.</param>
    public async Task<Result<OpenScrollResult>> BuyScroll(string scrollId, bool removeNotifications, CancellationToken cancel = default)
    {
        var answer = await buyAndOpen.SendAsync(new() { ScrollId = scrollId }, cancel);
        if (!answer.Success) return new(new ErrorData(answer));
        if (removeNotifications) RemoveNewHeroesNotifications(answer.Response.Prizes);
        return new(new OpenScrollResult(answer.Response.Prizes, answer.Response.Blessed, CreatureRarity.UNDEFINED));
    }

    Result<OpenScrollResult> Read<T>(ResponseMessageResult<T> answer) where T : OpenScrollsMessage.Response, new()
    {
        if (!answer.Success) return new(new ErrorData(answer));
        RemoveNewHeroesNotifications(answer.Response.Prizes);
        return new(new OpenScrollResult(answer.Response.Prizes, answer.Response.Blessed, answer.Response.Rarity));
    }

    void RemoveNewHeroesNotifications(List<RewardItem> heroes) =>
        notifications.ClearNotification<UnlockedHeroNotificationDetails>(details => heroes.Exists(hero => hero.Name == details.HeroId));

    string[] Ids(Func<ScrollConfig, bool> which) => [.. config.ScrollsConfig.Where(which).Select(scroll => scroll.ScrollId!)];

    static bool IsVisible(ScrollConfig scroll, int owned) => scroll.Visibility == ScrollVisibility.ALWAYS || scroll.Visibility == ScrollVisibility.WHEN_OWNED && owned > 0;

    /// <summary>A scroll has a feature with the name of each boost that works for it.</summary>
    internal static bool TakesPart(ScrollConfig scroll, ScrollBoostType boost) =>
        boost != ScrollBoostType.UNDEFINED && scroll.Features?.Any(feature => feature.ToString() == boost.ToString()) == true;
}
