using Thornvale.Battles.Modes;
using Thornvale.Battles.Statistics;
using Thornvale.Client.Services.Arena;

namespace Thornvale.Battles.Summary;

/// <summary>Both teams after their battle, and who has done what.</summary>
public sealed class DuelSummaryPanel(BattleMode mode, BattleRun run, BattleResults results, SummaryServices services, OwnProfile player, bool canRetry)
    : SelectableModelBase
{
    BattleStatsData Statistics => run.Statistics[^1];

    public bool CanRetry => canRetry;

    /// <summary>The player has fought himself, and does not only read about others.</summary>
    public bool IsOwn => run.Duel!.Attacker == null;

    /// <summary>Tells others how it went, where they may hear of it.</summary>
    public Func<Task>? Share { get; init; }

    public BattleStatus BattleResult => results.Result;

    /// <summary>Where they have fought.</summary>
    public string Place => run.Config.BattlefieldName;

    /// <summary>In a war, what each guild has gained by it.</summary>
    public int[] WarPoints => results.Duel?.WarPoints is { } points ? [points.Own, points.Opponent] : [];

    /// <summary>In a war, what the field has brought that this fight has taken; 0 when others still defend it.</summary>
    public int CapturePoints => results.Duel?.CapturePoints ?? 0;

    /// <summary>In a war, that none of the squad has survived.</summary>
    public bool IsEnemyTeamEliminated =>
        run.Config.BattleType is BattleType.GUILD_WAR or BattleType.TEST_DEFENSE_GUILD_WAR_BATTLE
            && !Sides[1].Fighters.Any(fighter => fighter is { Creature: not null, Data.Alive: true });

    /// <summary>In a war, how often the enemy squad was attacked by now.</summary>
    public int EnemyTeamUseCount => results.Duel?.UseCount ?? 0;

    /// <summary>The attacker's first.</summary>
    public DuelSide[] Sides =>
    [
        new(run.Duel!.Attacker ?? player.Get(), run.Team.Power, Fighters(Statistics.GetHeroes(BattleStatsData.WHOLE_BATTLE), Statistics.HeroBattleStatsTeam)),
        new(run.Duel.Enemy.ProfileInfo, run.Duel.Enemy.DefenseTeam.TeamPower,
            Fighters(Statistics.GetEnemies(BattleStatsData.WHOLE_BATTLE), Statistics.EnemyBattleStatsTeam)),
    ];

    /// <summary>Boosters appear when they have done something.</summary>
    static StatsEntry[] Fighters(IReadOnlyList<BattleStatsFightData> fighters, BattleStatsTeam team) =>
        [.. StatsEntry.Of(fighters, team).Where(entry => entry.Creature != null || entry.Dragon != null || entry.Data.DealtDamage + entry.Data.Healed > 0)];

    public override void Selected()
    {
        base.Selected();
        services.Sounds.PlayMusic(Music.None);
    }

    /// <summary>Tells more about somebody.</summary>
    public Task Show(StatsEntry entry) => entry switch
    {
        { Dragon: { } dragon } => services.Input.ShowDragon(dragon),
        { Creature: { Id: > 0 } hero } when IsOwn => services.Input.ShowHero(hero, CreatureWindowLocation.OfSummary(run.Config.BattleType)),
        { Creature: { } enemy } => services.Input.ShowFoughtEnemy(enemy, CreatureWindowLocation.OfSummary(run.Config.BattleType)),
        _ => Task.CompletedTask,
    };

    public Task Retry() => mode.Retry();
    public Task ShowStats() => mode.ShowStats();
    public Task Continue() => mode.Continue();
}

/// <summary>One of the two.</summary>
public sealed record DuelSide(ProfileInfo Player, int Power, IReadOnlyList<StatsEntry> Fighters);
