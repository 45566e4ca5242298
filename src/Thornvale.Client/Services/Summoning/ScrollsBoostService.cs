using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Promotions;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Services.Summoning;

/// <summary>Which boosts make scrolls better now. Those of promotions go before those of the configuration.</summary>
public sealed class ScrollsBoostService(GameConfig config, Gamestate gamestate, IServerClock clock)
{
    /// <summary>Without any dates it always works.</summary>
    public static bool IsBoostAvailable(long startTimestamp, long endTimestamp, long currentTime) =>
        startTimestamp == 0 && endTimestamp == 0 || startTimestamp <= currentTime && currentTime < endTimestamp;

    public bool IsAnyBoostActive() => Active().Any();
    public ScrollBoostType GetActiveBoostType() => Active().FirstOrDefault()?.Type ?? ScrollBoostType.UNDEFINED;
    public ActiveScrollBoost GetActiveRarityBoostsData() => First(ScrollBoostType.RARITY_BOOST, ScrollBoostType.RARITY_BOOST_ASTRAL);
    public ActiveScrollBoost GetActiveFreeBlessingBoosts() => First(ScrollBoostType.FREE_BLESSING, ScrollBoostType.FREE_BLESSING_ASTRAL);

    /// <summary>All groups of heroes together, until the first of them ends.</summary>
    public ActiveScrollBoost GetActiveHeroesBoosts()
    {
        var boosts = Active().Where(boost => boost.Type is ScrollBoostType.HEROES_DROP_RATE_BOOST or ScrollBoostType.UNDEFINED).ToArray();
        return boosts.Length == 0 ? new() : new()
        {
            EndTimestamp = boosts.Min(boost => boost.EndTimestamp),
            Type = ScrollBoostType.HEROES_DROP_RATE_BOOST,
            LabelText = boosts.Select(boost => boost.LabelText).FirstOrDefault(text => text != null),
            WindowTitle = boosts.Select(boost => boost.WindowTitle).FirstOrDefault(text => text != null),
            Groups = [.. boosts.SelectMany(boost => boost.Groups)],
        };
    }

    /// <summary>What is better on this scroll; a higher chance goes before a blessing.</summary>
    public ScrollBoostType GetBoostTypeForScroll(string scrollId) =>
        HasScrollBoostedRarity(scrollId) ? GetActiveRarityBoostsData().Type : HasScrollFreeBlessingBoost(scrollId) ? GetActiveFreeBlessingBoosts().Type : ScrollBoostType.UNDEFINED;

    public bool HasScrollBoostedRarity(string scrollId)
    {
        var boost = GetActiveRarityBoostsData();
        return TakesPart(scrollId, boost.Type) && config.ScrollsConfig.Get(scrollId).HeroesProbabilities?.GetValueOrDefault(boost.Rarity) > 0;
    }

    public bool HasScrollFreeBlessingBoost(string scrollId) => TakesPart(scrollId, GetActiveFreeBlessingBoosts().Type);

    bool TakesPart(string scrollId, ScrollBoostType boost) => ScrollsService.TakesPart(config.ScrollsConfig.Get(scrollId), boost);

    ActiveScrollBoost First(params ScrollBoostType[] types) => Active().FirstOrDefault(boost => types.Contains(boost.Type)) ?? new();

    IEnumerable<ActiveScrollBoost> Active()
    {
        long now = clock.CurrentServerTime;
        return gamestate.ActiveCrmPromotions.GetByContentType<ScrollsBoostContent>().Select(promotion => Read((ScrollsBoostContent)promotion.Content!))
            .Concat(config.ScrollsBoostsConfig.Select(Read))
            .Where(boost => IsBoostAvailable(boost.StartTimestamp, boost.EndTimestamp, now));
    }

    static ActiveScrollBoost Read(ScrollsBoostContent boost) => new()
    {
        StartTimestamp = boost.StartTimestamp, EndTimestamp = boost.EndTimestamp, Type = boost.Type, LabelText = Words(boost.LabelText), WindowTitle = Words(boost.WindowTitle),
        Description = Words((boost as ScrollsRarityBoostContent)?.Description ?? (boost as ScrollsFreeBlessingBoostContent)?.Description),
        Rarity = (boost as ScrollsRarityBoostContent)?.Rarity ?? default, Multiplier = (boost as ScrollsRarityBoostContent)?.Multiplier ?? 0,
        Groups = (boost as ScrollsDropRateBoostContent)?.Groups ?? [],
    };

    static ActiveScrollBoost Read(ScrollsBoostConfig boost) => new()
    {
        StartTimestamp = boost.StartTimestamp, EndTimestamp = boost.EndTimestamp, Type = boost.Type, LabelText = Words(boost.LabelText), WindowTitle = Words(boost.WindowTitle),
        Description = Words((boost as ScrollsRarityBoostConfig)?.Description ?? (boost as ScrollsFreeBlessingBoostConfig)?.Description),
        Rarity = (boost as ScrollsRarityBoostConfig)?.Rarity ?? default, Multiplier = (boost as ScrollsRarityBoostConfig)?.Multiplier ?? 0,
        Groups = (boost as ScrollsDropRateBoostConfig)?.Groups ?? [],
    };

    static string? Words(string? text) => string.IsNullOrEmpty(text) ? null : text;
}
