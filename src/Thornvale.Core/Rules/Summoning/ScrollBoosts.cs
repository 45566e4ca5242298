using Thornvale.Core.Model.Promotions;

namespace Thornvale.Core.Rules;

/// <summary>The boosts that make scrolls better at one moment. Those of promotions go before those of the configuration.</summary>
public sealed class ScrollBoosts(IEnumerable<ActiveScrollBoost> active)
{
    readonly ActiveScrollBoost[] _active = [.. active];

    public static ScrollBoosts At(long now, GameConfig config, Gamestate gamestate) => new(
        gamestate.ActiveCrmPromotions.GetByContentType<ScrollsBoostContent>().Select(promotion => Read((ScrollsBoostContent)promotion.Content!))
            .Concat(config.ScrollsBoostsConfig.Select(Read)).Where(boost => IsAvailable(boost.StartTimestamp, boost.EndTimestamp, now)));

    /// <summary>Without any dates it always works.</summary>
    public static bool IsAvailable(long startTimestamp, long endTimestamp, long currentTime) =>
        startTimestamp == 0 && endTimestamp == 0 || startTimestamp <= currentTime && currentTime < endTimestamp;

    public ActiveScrollBoost? Any => _active.FirstOrDefault();
    public ActiveScrollBoost Rarity => First(ScrollBoostType.RARITY_BOOST, ScrollBoostType.RARITY_BOOST_ASTRAL);
    public ActiveScrollBoost FreeBlessing => First(ScrollBoostType.FREE_BLESSING, ScrollBoostType.FREE_BLESSING_ASTRAL);

    /// <summary>All groups of heroes together, until the first of them ends.</summary>
    public ActiveScrollBoost Heroes
    {
        get
        {
            var boosts = _active.Where(boost => boost.Type is ScrollBoostType.HEROES_DROP_RATE_BOOST or ScrollBoostType.UNDEFINED).ToArray();
            return boosts.Length == 0 ? new() : new()
            {
                EndTimestamp = boosts.Select(boost => boost.EndTimestamp).Where(end => end > 0).DefaultIfEmpty(0).Min(),
                Type = ScrollBoostType.HEROES_DROP_RATE_BOOST,
                LabelText = boosts.Select(boost => boost.LabelText).FirstOrDefault(text => text != null),
                WindowTitle = boosts.Select(boost => boost.WindowTitle).FirstOrDefault(text => text != null),
                Groups = [.. boosts.SelectMany(boost => boost.Groups)],
            };
        }
    }

    /// <summary>What is better on this scroll; a higher chance goes before a blessing.</summary>
    public ScrollBoostType For(ScrollConfig scroll) =>
        scroll.TakesPart(Rarity.Type) && scroll.ChanceOf(Rarity.Rarity) > 0 ? Rarity.Type
        : scroll.TakesPart(FreeBlessing.Type) ? FreeBlessing.Type
        : ScrollBoostType.UNDEFINED;

    ActiveScrollBoost First(params ScrollBoostType[] types) => _active.FirstOrDefault(boost => types.Contains(boost.Type)) ?? new();

    static ActiveScrollBoost Read(ScrollsBoostContent boost) => new()
    {
        StartTimestamp = boost.StartTimestamp, EndTimestamp = boost.EndTimestamp, Type = boost.Type,
        LabelText = Words(boost.LabelText), WindowTitle = Words(boost.WindowTitle),
        Description = Words((boost as ScrollsRarityBoostContent)?.Description ?? (boost as ScrollsFreeBlessingBoostContent)?.Description),
        Rarity = (boost as ScrollsRarityBoostContent)?.Rarity ?? default, Multiplier = (boost as ScrollsRarityBoostContent)?.Multiplier ?? 0,
        Groups = (boost as ScrollsDropRateBoostContent)?.Groups ?? [],
    };

    static ActiveScrollBoost Read(ScrollsBoostConfig boost) => new()
    {
        StartTimestamp = boost.StartTimestamp, EndTimestamp = boost.EndTimestamp, Type = boost.Type,
        LabelText = Words(boost.LabelText), WindowTitle = Words(boost.WindowTitle),
        Description = Words((boost as ScrollsRarityBoostConfig)?.Description ?? (boost as ScrollsFreeBlessingBoostConfig)?.Description),
        Rarity = (boost as ScrollsRarityBoostConfig)?.Rarity ?? default, Multiplier = (boost as ScrollsRarityBoostConfig)?.Multiplier ?? 0,
        Groups = (boost as ScrollsDropRateBoostConfig)?.Groups ?? [],
    };

    static string? Words(string? text) => string.IsNullOrEmpty(text) ? null : text;
}
