namespace Thornvale.Client.Services.Summoning;

/// <summary>Which boosts make scrolls better now.</summary>
public sealed class ScrollsBoostService(GameConfig config, Gamestate gamestate, IServerClock clock)
{
    ScrollBoosts Now => ScrollBoosts.At(clock.CurrentServerTime, config, gamestate);

    public bool IsAnyBoostActive() => Now.Any != null;

    /// <summary>The one that the altar tells about; of boosts of single heroes all together.</summary>
    public ActiveScrollBoost? GetActiveBoost() => Now switch
    {
        { Any.Type: ScrollBoostType.HEROES_DROP_RATE_BOOST or ScrollBoostType.UNDEFINED } boosts => boosts.Heroes,
        { Any: var any } => any,
    };

    public ActiveScrollBoost GetActiveRarityBoostsData() => Now.Rarity;
    public ScrollBoostType GetBoostTypeForScroll(string scrollId) => Now.For(config.ScrollsConfig.Get(scrollId));
}
