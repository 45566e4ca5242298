using Thornvale.Client.Analytics;
using Thornvale.Core.Rules.Guilds;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Wakes heroes who are tired of fighting the titan, for apples.</summary>
public sealed class TitanExhaustedHelper(PriceQuestion question, GameConfig config, HeroRegenerateTitanExhaustedMessage regenerate, AnalyticsManager analytics)
{
    public Price GetRegenerationCost(params IEnumerable<Creature?> heroes) => new(config.TitansConfig.GetRegenerationCost(heroes.OfType<Creature>()), TitanExhaustion.Apple);

    /// <summary>Asks the player first. Whether he has agreed is seen by the heroes, who are others afterwards.</summary>
    public Task<Result> TryRegenerateHeroes(params IEnumerable<Creature?> heroes)
    {
        var tired = heroes.OfType<Creature>().Where(TitanExhaustion.IsExhausted).ToArray();
        if (tired.Length == 0) return Task.FromResult(Result.Ok);
        return question.Buy(GetRegenerationCost(tired), "guild.windows.regeneration_title",
            tired.Length > 1 ? "guild.windows.regeneration_all_message" : "guild.windows.regeneration_hero_message",
            "guild.windows.regeneration_confirm", "TITAN_EXHAUSTED", async () =>
            {
                var reply = await regenerate.SendAsync(new() { HeroIds = [.. tired.Select(hero => hero.Id)] });
                if (reply.Success) analytics.Send(analytics.GameEvents.TitanHeroReviveByApple([.. tired.Select(hero => hero.CreatureConfigId)], single: tired.Length == 1));
                return reply;
            });
    }
}
