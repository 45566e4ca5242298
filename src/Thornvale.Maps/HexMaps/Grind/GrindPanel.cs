using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Services.Maps;
using Field = Thornvale.Core.Model.Config.HexMapTileConfig.FieldType;

namespace Thornvale.Maps.HexMaps.Grind;

/// <summary>All battles of a region in a list, so that nobody has to walk to fight one again.</summary>
public sealed class GrindPanel(HexMapService hexMapService, GameConfig config, Gamestate gamestate, IServerClock clock, BackButtonManager backButtonManager,
    ToastManager2 toasts, HexBattleWindows battleWindows) : SelectableModelBase, IChanges
{
    HexMapState _state = new();
    bool _isActive;

    public event Action? OnChange;

    /// <summary>What leads the battle.</summary>
    public Action<HexMapConfig, HexMapTileConfig, HexMapState>? StartBattle { get; set; }

    /// <summary>Back to the map.</summary>
    public Action? Explore { get; set; }

    /// <summary>In the order of their numbers.</summary>
    public IReadOnlyList<GrindBattleItem> Items { get; private set; } = [];

    /// <summary>The battle that the player comes from, or has come for; empty for none.</summary>
    public string Battle { get; private set; } = "";

    HexMapConfig Map => hexMapService.HexMapConfig(_state.Id)!;

    public override void Selected()
    {
        base.Selected();
        _isActive = true;
        Setup(_state);
    }

    public override void Deselected()
    {
        _isActive = false;
        base.Deselected();
    }

    public void Open(HexMapState state, string battle)
    {
        Battle = battle;
        Setup(state);
    }

    public void Setup(HexMapState state)
    {
        _state = state;
        Items =
        [
            .. Map.Tiles.Where(tile => tile.Type == Field.Battle).OrderBy(tile => Number(tile.ActionId))
                .Select(tile => new GrindBattleItem(tile, state.GetTileState(tile.Name) ?? new() { GradeCompletion = -1 },
                    config.BattleActionsConfig.GetBattleActionConfig(tile.ActionId, state.Difficulty)!)),
        ];
        if (_isActive) LeadBackHere();
        OnChange?.Invoke();
    }

    void LeadBackHere() => backButtonManager.SetActiveFeature(ApplicationFeatures.HEX_MAP,
        new HexSceneParameters(_state.Id, _state.Difficulty, _state.LastHex) { ViewType = HexSceneParameters.Mode.GRIND, ListedBattle = Battle });

    /// <summary>Behind the last point.</summary>
    static int Number(string actionId) => int.TryParse(actionId.Split('.')[^1], out var number) ? number : 0;

    public bool IsNewRecord(GrindBattleItem item) => battleWindows.IsNewRecord(item.Tile);
    public IEnumerable<RewardItem> GetDrops(GrindBattleItem item) => battleWindows.DropsOf(item.Battle);
    public Task<Result> OpenEnemyWindowAction(GrindBattleItem item, CreatureDescription enemy) => battleWindows.OpenEnemy(enemy, item.Battle);
    public Task OpenDropAction(GrindBattleItem item, RewardItem drop) => battleWindows.OpenDrop(drop, item.Battle);

    public void EngageAction(GrindBattleItem item)
    {
        if (gamestate.NormalRegions.GetRegion(_state.Id)?.IsOpened(clock.CurrentServerTime) == false)
            toasts.Show(new Toast { Description = "regions.dust_rift_timeout_closed.toast" });
        else
        {
            Battle = item.Tile.Name;
            LeadBackHere();
            StartBattle?.Invoke(Map, item.Tile, _state);
        }
    }
}

/// <param name="State">A tile that the server says nothing of is unexplored.</param>
public sealed record GrindBattleItem(HexMapTileConfig Tile, HexMapState.TileState State, BattleConfig Battle)
{
    public bool Explored => State.Status == HexMapState.FieldStatus.VISIBLE;
}
