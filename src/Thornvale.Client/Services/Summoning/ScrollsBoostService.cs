using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Rules;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Services.Summoning;

/// <summary>Which boosts make scrolls better now.</summary>
public sealed class ScrollsBoostService(GameConfig config, Gamestate gamestate, IServerClock clock)
{
    ScrollBoosts Now => ScrollBoosts.At(clock.CurrentServerTime, config, gamestate);

    public bool IsAnyBoostActive() => Now.Any != null;
    public ScrollBoostType GetActiveBoostType() => Now.Any?.Type ?? ScrollBoostType.UNDEFINED;
    public ActiveScrollBoost GetActiveRarityBoostsData() => Now.Rarity;
    public ActiveScrollBoost GetActiveFreeBlessingBoosts() => Now.FreeBlessing;
    public ActiveScrollBoost GetActiveHeroesBoosts() => Now.Heroes;
    public ScrollBoostType GetBoostTypeForScroll(string scrollId) => Now.For(config.ScrollsConfig.Get(scrollId));
}
