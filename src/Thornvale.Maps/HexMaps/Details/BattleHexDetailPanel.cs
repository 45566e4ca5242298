namespace Thornvale.Maps.HexMaps.Details;

/// <summary>Tells of a battle: who waits there, what may drop, and how the player has fared.</summary>
public sealed class BattleHexDetailPanel(
    GameConfig config,
    Gamestate gamestate,
    IServerClock clock,
    HexBattleWindows battleWindows) : HexDetailPanel
{
    public Difficulty Difficulty { get; private set; }
    public string HexMapId { get; private set; } = "";
    public Action? EngageClicked { get; set; }

    /// <summary>A lesson points at the button.</summary>
    public bool HighlightEngageButton { get; set; }

    /// <summary>A lesson wants nothing else to be clicked.</summary>
    public bool DisableNonEssentialButtons { get; private set; }

    public BattleConfig? Battle => config.BattleActionsConfig.GetBattleActionConfig(Tile.ActionId, Difficulty);

    public bool IsFree => LessonRules.FightsForFree(gamestate);
    public IEnumerable<CreatureDescription> Enemies => Battle == null ? [] : HexBattleWindows.EnemiesOf(Battle);
    public IEnumerable<RewardItem> Drops => Battle == null ? [] : battleWindows.DropsOf(Battle);

    public bool IsNewRecord => battleWindows.IsNewRecord(Tile);

    /// <summary>Rifts open on some days only.</summary>
    public bool IsRegionOpen => gamestate.NormalRegions.GetRegion(HexMapId)?.IsOpened(clock.CurrentServerTime) != false;

    public void Setup(HexMapTileConfig tile, HexMapState state, bool disableNonEssentialButtons)
    {
        (Difficulty, HexMapId, DisableNonEssentialButtons) = (state.Difficulty, state.Id, disableNonEssentialButtons);
        Setup(tile, state);
    }

    public void EngageAction() => EngageClicked?.Invoke();

    public Task<Result> OpenEnemyWindowAction(CreatureDescription enemy) => battleWindows.OpenEnemy(enemy, Battle!);
    public Task OpenDropAction(RewardItem drop) => battleWindows.OpenDrop(drop, Battle!);
    public Task OpenStarsInfoAction() => battleWindows.OpenStarsInfo(Battle!);
}
