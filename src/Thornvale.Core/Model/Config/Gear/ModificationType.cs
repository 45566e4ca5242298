/*
 * Says how a StatModifier applies its statistic; a new modifier starts as UNDEFINED.
 */
namespace Thornvale.Core.Model.Config;

public enum ModificationType
{
    UNDEFINED,
    ADD,
    FACTOR,
}
