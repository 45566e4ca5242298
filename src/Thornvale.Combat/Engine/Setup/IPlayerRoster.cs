namespace Thornvale.Combat.Engine;

/// <summary>What the player owns and brings into battle.</summary>
public interface IPlayerRoster
{
    /// <summary>None for a hero that the player no longer has.</summary>
    Creature? GetHero(int heroId);
    int GetItemAmount(string itemId);

    /// <summary>The empty value for a dragon that the player does not own.</summary>
    DragonData GetOwnedDragon(int dragonId);

    /// <summary>A dragon that nobody has to own. The empty value when there is no such dragon.</summary>
    DragonData BuildDragon(string dragonConfigId, int level);
}
