using Thornvale.Client.Services.Summoning;

namespace Thornvale.Altar.Summoning.Special;

/// <summary>The summons of the season: who can come, when, and for what.</summary>
public sealed class SpecialGachaService(GameConfig config, Gamestate gamestate, IServerClock clock, ABTestService trials, SummonSpecialGachaMessage summonMessage,
    SpecialGachaSeenMessage seenMessage)
{
    IEnumerable<SpecialGachaConfig> All => SpecialSummons.All(config, gamestate).Where(summon => HeroesOf(summon).Any()).OrderBy(summon => summon.StartTimestamp);

    /// <summary>The one that runs now.</summary>
    public SpecialGachaConfig? GetActiveGacha() => All.FirstOrDefault(summon => summon.Runs(clock.CurrentServerTime));

    /// <summary>Also those that are still to come.</summary>
    public IReadOnlyList<SpecialGachaConfig> GetAllGachas() =>
        [.. All.Where(summon => summon.EndTimestamp >= clock.CurrentServerTime || summon.Runs(clock.CurrentServerTime))];

    public IEnumerable<CreatureConfig> HeroesOf(SpecialGachaConfig summon) => summon.Heroes.Select(config.CreaturesConfig.GetCreatureConfig).OfType<CreatureConfig>()
        .OrderBy(hero => hero.BaseAscension).ThenBy(hero => hero.Color).ThenBy(hero => hero.AppearanceId, StringComparer.Ordinal);

    public IReadOnlyDictionary<CreatureRarity, float> ChancesOf(SpecialGachaConfig summon) => summon.GetChances(config.CreaturesConfig);

    public int UnluckySummons => gamestate.PitySystem.UnluckyScrollsStreak.GetValueOrDefault(SpecialSummons.Streak);
    public int PityGuarantee => config.SpecialGachaConfigs.PityConfig?.Guarantee ?? 0;
    public PitySystemState PityState => config.SpecialGachaConfigs.PityConfig.GetState(UnluckySummons, trials.IsInGroup("scroll-pity-system", "show_always"));

    /// <summary>The player hasn't been told of it.</summary>
    public bool IsNew(SpecialGachaConfig summon) => !gamestate.SpecialGachasSeen.Contains(summon.Id);

    public Task SendGachaSeen(string id) => seenMessage.SendAsync(new() { GachaId = id });

    public async Task<Result<OpenScrollResult>> SummonHero(string id)
    {
        var answer = await summonMessage.SendAsync(new() { GachaId = id });
        if (!answer.Success) return answer;
        return new(new OpenScrollResult(answer.Response.Prizes, answer.Response.Rarity));
    }
}
