namespace Thornvale.Arena.Dragons;

/// <summary>What a dragon can do at each of his levels.</summary>
/// <param name="currentLevel">Where he is now.</param>
public sealed class DragonLevelsInfoWindow(WindowStack windowStack, IReadOnlyList<DragonConfig.StatsData> levelInfos, int currentLevel)
{
    public IReadOnlyList<DragonConfig.StatsData> LevelInfos => levelInfos;
    public int CurrentLevel => currentLevel;

    public Task Close() => windowStack.Close(this);
}
