namespace Thornvale.Core.Model.State;

/// <summary>A dragon as teams carry it.</summary>
public class SimpleDragon(string dragonConfigId, int level)
{
    public string DragonConfigId { get; set; } = dragonConfigId;
    public int Level { get; set; } = level;
}
