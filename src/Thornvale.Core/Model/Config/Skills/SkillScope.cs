/*
 * Lists the choices for BaseSkillConfig.Scope, grouped by the attacker's and the defender's side.
 * The EXCLUDE_SELF and AVOID_SELF forms are separate values, so code that switches on the scope
 * has to treat each.
 */
using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Config;

/// <summary>The creatures that a skill affects.</summary>
[JsonConverter(typeof(StringOptionalEnumConverter<SkillScope>))]
public enum SkillScope
{
    UNDEFINED,
    SELF,
    ATTACKER_TARGET,
    ATTACKER_TARGET_EXCLUDE_SELF,
    ATTACKER_TARGET_AVOID_SELF,
    ATTACKER_RANDOM,
    ATTACKER_RANDOM_EXCLUDE_SELF,
    ATTACKER_RANDOM_AVOID_SELF,
    ATTACKER_ALL,
    ATTACKER_ALL_EXCLUDE_SELF,
    ATTACKER_ALL_EXCLUDE_TARGET,
    ATTACKER_CHAIN,
    DEFENDER_TARGET,
    DEFENDER_RANDOM,
    DEFENDER_ALL,
    DEFENDER_ALL_EXCLUDE_TARGET,
    DEFENDER_CHAIN,
}
