namespace Thornvale.Combat.Engine;

/// <summary>The switches of one battle.</summary>
public class BattleParameters
{
    /// <summary>The player's side begins the battle playing by itself.</summary>
    public bool AutoPlay { get; set; }
    public Distribution AttackSpeedDistribution { get; set; }

    /// <summary>How likely an automatic move of a hero, and of an enemy, is the best one.</summary>
    public float AutoPlayHeroesOptimalMoveChance { get; set; }
    public float AutoPlayEnemiesOptimalMoveChance { get; set; }

    /// <summary>The dead keep their place on the way to their next turn.</summary>
    public bool KeepSpeedOnDead { get; set; }

    /// <summary>Skills without an effect of their own show a common one.</summary>
    public bool UseAutoCommonEffects { get; set; }
    public bool TutorialBattle { get; set; }
    public bool IsLowestHpOnStartTurnFixFeatureActive { get; set; }
    public bool IsTriggerAfterEveryAttackSkillFeatureActive { get; set; }
    public bool IncludeDragonColorInDamage { get; set; }
}
