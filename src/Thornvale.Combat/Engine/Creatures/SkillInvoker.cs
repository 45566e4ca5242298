namespace Thornvale.Combat.Engine;

/// <summary>Whoever uses skills in a battle: a creature, a side's dragon or a booster.</summary>
public abstract class SkillInvoker
{
    public ISkill? Skill { get; set; }

    /// <summary>The memory at the top of those that the invoker's skills keep.</summary>
    public BattleSkillData BattleSkillData { get; } = new();

    /// <summary>How often passive effects repeated a skill since the last active one.</summary>
    public int RecastCounter { get; set; }

    /// <summary>Heroes have positive ids, enemies negative ones.</summary>
    public abstract int Id { get; }
    public abstract BattleTeam Team { get; }
    public abstract int TotalAttack { get; }
    public abstract bool SkillReady { get; }

    public void ResetActivations(bool wave, bool turn, bool round)
    {
        BattleSkillData.ResetCounter(wave, turn, round);
        Skill?.ResetActivations(wave, turn, round);
    }

    /// <summary>Pays for the skill and uses it.</summary>
    public abstract IReadOnlyList<SkillTarget> InvokeSkill(SkillAim aim, BattleActionChanges changes);
}

/// <summary>Pays for its skill with a full bar of mana.</summary>
public abstract class ManaSkillInvoker : SkillInvoker
{
    public const int MAX_MANA = 100;

    public int Mana { get; set; }

    public override bool SkillReady => Skill != null && this.HasFullMana();

    public void SetMana(int newMana) => Mana = Math.Max(0, newMana);
}

public static class SkillInvokerExtensions
{
    public static string GetConfigId(this SkillInvoker? skillInvoker) => skillInvoker switch
    {
        CreatureBattleState creature => creature.Creature.CreatureConfigId,
        TeamCommander dragon => dragon.DragonData.DragonConfigId ?? "",
        Booster booster => booster.BoosterId,
        _ => "",
    };

    public static string GetAppearanceId(this SkillInvoker? skillInvoker) => skillInvoker switch
    {
        CreatureBattleState creature => creature.Creature.AppearanceId,
        TeamCommander dragon => dragon.DragonData.AppearanceId ?? "",
        Booster booster => booster.BoosterId,
        _ => "",
    };
}
