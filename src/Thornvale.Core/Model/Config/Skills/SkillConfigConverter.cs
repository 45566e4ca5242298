/*
 * Chooses the class of a skill record from the Type in its JSON. The first Create turns the text
 * into a SkillType, and the second turns that into a new, still empty object.
 */
using Newtonsoft.Json.Linq;

namespace Thornvale.Core.Model.Config;

/// <summary>Reads each skill into the class that its type names.</summary>
sealed class SkillConfigConverter : VariantConverter<BaseSkillConfig>
{
    /// <summary>
    /// The parse is case-sensitive: "HEAL" gives a HealSkillConfig, while "heal" fails and becomes
    /// UNDEFINED, which ends in the plain base class.
    /// </summary>
    protected override BaseSkillConfig Create(JObject json, Type declaredType) =>
        Create(Enum.TryParse<SkillType>(Discriminator(json, "Type"), out var type) ? type : SkillType.UNDEFINED);

    /// <summary>
    /// A new SkillType needs an arm here; without one its records become BaseSkillConfig, which has
    /// no place for their special fields.
    /// </summary>
    static BaseSkillConfig Create(SkillType type) => type switch
    {
        SkillType.ATTACK => new AttackSkillConfig(),
        SkillType.COMPOSITE => new CompositeSkillConfig(),
        SkillType.HEAL => new HealSkillConfig(),
        SkillType.REMOVE_EFFECTS => new RemoveEffectSkillConfig(),
        SkillType.MANA => new ManaSkillConfig(),
        SkillType.TIME_EFFECT => new TimedEffectSkillConfig(),
        SkillType.RESURRECT => new ResurrectSkillConfig(),
        SkillType.CHANGE_EFFECT => new ChangeTimedEffectSkillConfig(),
        SkillType.LIFE_FILL => new LifeFillSkillConfig(),
        SkillType.LIFE_BALANCE => new LifeBalanceSkillConfig(),
        SkillType.CHANGE_COUNTER => new ChangeCounterSkillConfig(),
        SkillType.SET_COUNTER => new SetCounterSkillConfig(),
        _ => new BaseSkillConfig(),
    };
}
