namespace Thornvale.Combat.Engine;

/// <summary>The player's and the server's settings that bear on battles.</summary>
public interface IBattleSettings
{
    bool IsFeatureActive(string featureName);

    /// <summary>Whether the player lets battles of this kind play by themselves; hex maps each have their own choice.</summary>
    bool GetAutoplay(BattleType battleType, string? id);
}
