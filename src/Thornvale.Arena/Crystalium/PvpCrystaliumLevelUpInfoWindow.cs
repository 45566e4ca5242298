namespace Thornvale.Arena.Crystalium;

/// <summary>All levels of a crystal. It stays open for as many as the player wants to buy.</summary>
public sealed class PvpCrystaliumLevelUpInfoWindow(PvpCrystaliumStatList statList, WindowStack windowStack, Statistics statistic, TileColor color)
{
    public event Action? OnChange;

    public CrystalLevel Current => statList.GetLevel(statistic, color);
    public IReadOnlyList<(CrystalLevel Level, Price Cost)> Levels { get; } = statList.GetLevels(statistic, color);

    public Task Close() => windowStack.Close(this);

    public async Task<Result> Upgrade()
    {
        var result = await statList.LevelUpStat(statistic, color);
        OnChange?.Invoke();
        if (Current.IsHighest) await Close();
        return result;
    }
}
