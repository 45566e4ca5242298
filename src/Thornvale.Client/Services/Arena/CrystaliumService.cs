namespace Thornvale.Client.Services.Arena;

/// <summary>The player's crystalium: levels that strengthen all his heroes of a colour.</summary>
public sealed class CrystaliumService(Gamestate gamestate, GameConfig config, CrystaliumLevelUpStatMessage levelUp, CrystaliumRespecColorMessage respec)
{
    CrystaliumConfig Config => config.PvpCrystaliumConfig;
    CrystaliumState State => gamestate.PvpCrystalium;

    public int GetCurrentLevel(Statistics stat, TileColor color) => State.GetLevel(stat, color);
    public int GetMaxLevel(Statistics stat) => Config.GetMaxLevel(stat);
    public int GetModifierForLevel(Statistics stat, int level) => Config.GetModifier(stat, level);

    /// <summary>Points, and no percent.</summary>
    public static bool IsDirectValue(Statistics stat) => stat == Statistics.SPEED;
    public Price GetLevelUpCost(Statistics stat, TileColor color) => Config.GetLevelUpCost(GetCurrentLevel(stat, color));
    public Price GetLevelUpCostForLevel(int level) => Config.GetLevelUpCost(level);
    public Price GetRespecCost(TileColor color) => Config.GetRespecCost(color);
    public bool CanRespecColor(TileColor color) => State.AllItemsEnumerable.Any(levels => levels.GetLevel(color) > 0);
    public int GetRespecColorRefund(TileColor color) => Config.GetRefund(State, color);

    public async Task<Result> LevelUpStat(Statistics stat, TileColor color) =>
        await levelUp.DecideAsync(new() { Statistic = stat, Color = color });
    public async Task<Result> RespecColor(TileColor color) => await respec.DecideAsync(new() { Color = color });
}
