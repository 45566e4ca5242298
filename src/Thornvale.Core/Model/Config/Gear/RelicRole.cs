/*
 * Groups relics by their use; a relic configured without a role stays UNDEFINED.
 */
namespace Thornvale.Core.Model.Config;

public enum RelicRole
{
    UNDEFINED,
    OFFENSIVE,
    DEFENSIVE,
    SUPPORTIVE,
}
