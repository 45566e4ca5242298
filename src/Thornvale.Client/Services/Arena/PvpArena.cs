using Thornvale.Client.Services.Switches;

namespace Thornvale.Client.Services.Arena;

/// <summary>The arena that the server has now. It may change at any moment: ask each time.</summary>
public sealed class PvpArena(ActiveFeaturesService features, ArenaPvpService newer, PvpService older, GameConfig config)
{
    public IPvpArena Current => IsNew ? newer : older;

    /// <summary>Two kinds of routes lead to the same arena.</summary>
    public bool IsNew => features.IsFeatureActive(Features.NEW_ARENA_PVP);

    public LeagueConfig? NextLeague => config.PvpLeaguesConfig.GetForId(Current.NextLeagueId);

    /// <summary>What the player's streak adds to the points of a victory, as a share of them.</summary>
    public float WinStreakBonus => config.PvpBattleConfig.WinStreakConfig.PercentBonusPerLevel is { Count: > 0 } bonuses
        ? bonuses[Math.Clamp(Current.WinStreakLevel, 0, bonuses.Count - 1)] : 0;
}
