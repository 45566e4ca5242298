using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Switches;
using Thornvale.Core.Net.Messages;

namespace Thornvale.Client.Services.Summoning;

/// <summary>Which scrolls the altar shows, what may come out of them, and how they are opened.</summary>
public sealed class ScrollsService(GameConfig config, Gamestate gamestate, IServerClock clock, ShardService shards, ABTestService trials,
    InGameNotificationsService notifications,
    GetScrollPotentialHeroesMessage potentialHeroes, OpenScrollsMessage open, OpenShardScrollsMessage openFromShards, BuyAndOpenScrollMessage buyAndOpen)
{
    /// <summary>As many are opened at once.</summary>
    public const int MULTIPLE_SCROLLS_COUNT = ScrollChances.AtOnce;

    static readonly string[] AllowedToBuy = ["scroll_bronze", "scroll_silver", "scroll_gold", "scroll_platinum"];

    Dictionary<string, List<string>> _heroesFromScrolls = [];
    /// <summary>From which world they come, and until when nobody joins them.</summary>
    (string? World, long Until) _heroesValid;

    public string[] GetValidScrolls() => Ids(scroll => scroll.Visibility != ScrollVisibility.HIDDEN);

    public string[] GetVisibleScrolls() =>
        Ids(scroll => IsVisible(scroll, GetScrollsAmount(scroll.ScrollId!)) && config.GameItemsConfig.GetType(scroll.ScrollId!) is null or { IsAvailable: true });

    /// <summary>For <see cref="ShardService.GetShards"/>.</summary>
    public List<(string ItemId, bool Always)> GetVisibleScrollShards() =>
        [.. Ids(scroll => IsVisible(scroll, shards.GetCurrentAmount(scroll.ScrollId!))).Select(id => (id, true))];

    public string[] GetBoostedScrolls(ScrollBoostType boostType) => Ids(scroll => scroll.Visibility != ScrollVisibility.HIDDEN && scroll.TakesPart(boostType));
    public bool IsAvailableToBuy(string scrollId) => AllowedToBuy.Contains(scrollId);
    public int GetScrollsAmount(string scrollId) => gamestate.GameItems.GetAmount(scrollId);

    public CreatureRarity[] GetScrollPossibleRarities(string scrollId) => config.ScrollsConfig.Get(scrollId).GetPossibleRarities();

    /// <summary>The one that comes least often.</summary>
    public CreatureRarity GetHighestRarityOnScroll(string scrollId) => ScrollChances.GetRarest(config.ScrollsConfig.Get(scrollId).HeroesProbabilities);

    public IReadOnlyDictionary<CreatureRarity, float> GetHeroesProbabilities(string scrollId, ActiveScrollBoost activeBoost) =>
        config.ScrollsConfig.Get(scrollId).GetChances(activeBoost);

    public bool IsScrollLegendBlessed(string scrollId, ScrollBoostType activeBoost) =>
        config.ScrollsConfig.Get(scrollId).IsLegendBlessed(activeBoost, GetScrollsAmount(ScrollChances.Blessing));

    public Pity? GetPityForScrollId(string scrollId) => config.ScrollsConfig.GetPity(scrollId);
    public int GetUnluckyStreakForScrollId(string scrollId) => gamestate.PitySystem.UnluckyScrollsStreak.GetValueOrDefault(config.ScrollsConfig.GetPityId(scrollId));
    public PitySystemState GetPitySystemState(string scrollId) =>
        GetPityForScrollId(scrollId).GetState(GetUnluckyStreakForScrollId(scrollId), trials.IsInGroup("scroll-pity-system", "show_always"));

    /// <summary>Asked for once, until another hero can come out or the world changes. Without an answer nobody is known.</summary>
    public async Task<IReadOnlyDictionary<string, List<string>>> GetHeroesFromScrolls(CancellationToken cancel = default)
    {
        var (world, now) = (config.VersionHash, clock.CurrentServerTime);
        if (_heroesFromScrolls.Count > 0 && world == _heroesValid.World && now < _heroesValid.Until) return _heroesFromScrolls;
        var answer = await potentialHeroes.SendAsync(new() { Scrolls = [.. GetValidScrolls()] }, cancel);
        if (!answer.Success) return new Dictionary<string, List<string>>();
        _heroesFromScrolls = answer.Response.Rewards;
        _heroesValid = (world, _heroesFromScrolls.Values.SelectMany(heroes => heroes).Select(hero => config.GameItemsConfig.GetType(hero)?.AvailableFrom ?? 0)
            .Where(from => from > now).DefaultIfEmpty(long.MaxValue).Min());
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
        if (!answer.Success) return answer;
        if (removeNotifications) RemoveNewHeroesNotifications(answer.Response.Prizes);
        return new(new OpenScrollResult(answer.Response.Prizes, CreatureRarity.UNDEFINED));
    }

    Result<OpenScrollResult> Read<T>(ResponseMessageResult<T> answer) where T : OpenScrollsMessage.Response, new()
    {
        if (!answer.Success) return answer;
        RemoveNewHeroesNotifications(answer.Response.Prizes);
        return new(new OpenScrollResult(answer.Response.Prizes, answer.Response.Rarity));
    }

    void RemoveNewHeroesNotifications(List<RewardItem> heroes) =>
        notifications.ClearNotification<UnlockedHeroNotificationDetails>(details => heroes.Exists(hero => hero.Name == details.HeroId));

    string[] Ids(Func<ScrollConfig, bool> which) => [.. config.ScrollsConfig.Where(which).Select(scroll => scroll.ScrollId!)];

    static bool IsVisible(ScrollConfig scroll, int owned) =>
        scroll.Visibility == ScrollVisibility.ALWAYS || scroll.Visibility == ScrollVisibility.WHEN_OWNED && owned > 0;
}
