namespace Thornvale.Core.Model.Config;

/// <summary>Selects the class of a skill's record.</summary>
public enum SkillType
{
    UNDEFINED,
    ATTACK,
    COMPOSITE,
    HEAL,
    REMOVE_EFFECTS,
    MANA,
    TIME_EFFECT,
    RESURRECT,
    CHANGE_EFFECT,
    LIFE_FILL,
    LIFE_BALANCE,
    CHANGE_COUNTER,
    SET_COUNTER,
}
