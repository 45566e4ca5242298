using Thornvale.Client.Analytics;
using Thornvale.Core.Rules.Guilds;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Wakes heroes who are tired of fighting the titan, for apples. The player is asked first.</summary>
public sealed class TitanExhaustedHelper(PriceQuestion question, GameConfig config, HeroRegenerateTitanExhaustedMessage regenerate, AnalyticsManager analytics)
{
    public Price GetRegenerationCost(params IEnumerable<Creature?> heroes) =>
        new(config.TitansConfig.GetRegenerationCost(FindTired(heroes)), TitanExhaustion.Apple);

    /// <summary>Whether the player has agreed is seen by the heroes, who are others afterwards.</summary>
    public Task<Result> TryRegenerateHeroes(params IEnumerable<Creature?> heroes)
    {
        var tired = FindTired(heroes);
        var message = tired.Length > 1 ? "guild.windows.regeneration_all_message" : "guild.windows.regeneration_hero_message";
        return Wake(tired, "guild.windows.regeneration_title", message, "guild.windows.regeneration_confirm");
    }

    /// <summary>As soon as they are awake, they fight.</summary>
    public Task<Result> TryRegenerateTeam(IEnumerable<Creature> team) =>
        Wake(FindTired(team), "guild.windows.exhausted_warning.label", "guild.windows.exhausted_warning.description", "guild.windows.exhausted_warning.continue");

    /// <summary>Whoever trains can't fight, however awake he is.</summary>
    static Creature[] FindTired(IEnumerable<Creature?> heroes) =>
        [.. heroes.OfType<Creature>().Where(hero => hero.IsExhausted() && !hero.LockedBy.Contains(CapturingFeature.TRAINING_ARENA))];

    Task<Result> Wake(Creature[] tired, string title, string message, string confirm) => tired.Length == 0 ? Task.FromResult(Result.Ok)
        : question.Buy(GetRegenerationCost(tired), title, message, confirm, "TITAN_EXHAUSTED", async () =>
        {
            var reply = await regenerate.SendAsync(new() { HeroIds = [.. tired.Select(hero => hero.Id)] });
            if (reply.Success)
                analytics.Send(analytics.GameEvents.TitanHeroReviveByApple([.. tired.Select(hero => hero.CreatureConfigId)], single: tired.Length == 1));
            return reply;
        });
}
