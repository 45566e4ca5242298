namespace Thornvale.Server.World;

/// <summary>How soon a battle has to be won for two and for three stars.</summary>
static class StarTimes
{
    /// <summary>The third star is for those who play well with a team that is just strong enough.</summary>
    public static void Set(BattleConfig battle)
    {
        var enemies = battle.Waves.SelectMany(wave => wave.Enemies).ToArray();
        var level = enemies[0].Level;
        var turns = ApproachOf(battle, level) + TurnsPerEnemy(level) * enemies.Sum(enemy => WeightOf(enemy.Size));
        (battle.StarTime2, battle.StarTime3) = (BattleTime.Of((int)MathF.Ceiling(1.5f * turns)), BattleTime.Of((int)MathF.Ceiling(turns)));
    }

    /// <summary>
    /// How long it takes until a team is under way. The very first battles are fought by less than a team, the next ones by heroes who have grown faster than
    /// their enemies, and those of events by small ones. In two of the first region autoplay would be in time, too.
    /// </summary>
    static float ApproachOf(BattleConfig battle, int level) => battle.BattleType == BattleType.EVENT ? Math.Min(5, level / 2f)
        : level switch { 1 => 5, 2 => 2.5f, 3 or 5 => -1, _ => Math.Clamp(level - 5, 1, 5) };

    /// <summary>Fights grow a little longer with the levels.</summary>
    static float TurnsPerEnemy(int level) => 2 + Math.Max(0, level - 10) / 200f;

    /// <summary>How many usual enemies last as long.</summary>
    static float WeightOf(CreatureSize size) => size switch { CreatureSize.BOSS => 4, CreatureSize.SEMI_BOSS => 2.5f, _ => 1 };
}
