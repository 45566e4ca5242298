using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;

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

/// <summary>The player's and the server's settings that bear on battles.</summary>
public interface IBattleSettings
{
    bool IsFeatureActive(string featureName);

    /// <summary>Whether the player lets battles of this kind play by themselves; hex maps each have their own choice.</summary>
    bool GetAutoplay(BattleType battleType, string? id);
}
