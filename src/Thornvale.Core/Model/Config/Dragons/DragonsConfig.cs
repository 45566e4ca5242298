/*
 * Finds a dragon by its id; the first match wins, an unknown id gives null.
 */
namespace Thornvale.Core.Model.Config;

public class DragonsConfig : List<DragonConfig>
{
    public DragonConfig? GetConfig(string dragonConfigId) => Find(dragon => dragon.DragonConfigId == dragonConfigId);
}
