namespace Thornvale.Combat.Engine;

/// <summary>Hands out the passive effects that come from leaders, dragons and opponents, and computes the first statistics.</summary>
static class CreaturesStatsHandler
{
    public static void OnBattleSetup(BattlefieldContext battlefieldContext)
    {
        SetupCreatures(battlefieldContext.HeroTeam, battlefieldContext.EnemyTeam);
        SetupCreatures(battlefieldContext.EnemyTeam, battlefieldContext.HeroTeam);
    }

    public static void OnNewWave(BattlefieldContext battlefieldContext)
    {
        SetupCreatures(battlefieldContext.EnemyTeam, battlefieldContext.HeroTeam);
        battlefieldContext.HeroTeam.ApplyInfectPassives(battlefieldContext.EnemyTeam);
        foreach (var hero in battlefieldContext.HeroTeam.AliveCreatures())
            hero.ApplyEffects();
    }

    static void SetupCreatures(CreatureTeam team, CreatureTeam opponents)
    {
        team.ApplyLeaderPassive();
        team.ApplyDragonPassives(team.Dragon);
        team.ApplyDragonPassives(opponents.Dragon);
        team.ApplyInfectPassives(opponents);
        foreach (var creature in team.AllCreatures())
        {
            creature.ApplyEffects();
            // The screen sees the creature only after this.
            creature.UnreportedGrowth = 0;
            if (creature is { Overkillable: true, Health: <= 0 })
            {
                creature.Overkill = true;
                creature.SetHealth(0);
            }
        }
    }
}
