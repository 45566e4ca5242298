using Thornvale.Core.Rules.Guilds;

namespace Thornvale.Battles.Modes.Titan;

/// <summary>The player's best fight against the titan, which he can have counted again without fighting.</summary>
public sealed class TitanRepeats(Gamestate gamestate, GuildDetails guild, GameConfig config, ActiveFeaturesService features, AnalyticsManager analytics)
{
    /// <summary>Null before the first one.</summary>
    public TitanFightSummary? Best => guild.RaidBoss?.FindBest(gamestate.HeroId);

    public bool CanRepeat => Best?.CanDuplicateTitanResult(gamestate) == true;

    /// <summary>What it would cost now.</summary>
    public GuildTitanDuplicationDetails GetOffer() => new(gamestate, config, guild.RaidBoss!, Best!, features.IsFeatureActive(Features.FREE_TITAN_DUPLICATION));

    /// <param name="window">One of <see cref="GuildEvents.Parameters"/>.</param>
    /// <param name="action">One of <see cref="GuildEvents.Action"/>.</param>
    public void Report(GuildTitanDuplicationDetails offer, string window, string action) =>
        analytics.Send(analytics.GuildEvents.CreateTitanSwipeEvent(offer.BattleId, window, action,
            offer.NeededItems, offer.MissingItems, offer.Price, offer.IsFree, offer.PreviousDamage));
}
