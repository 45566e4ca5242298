namespace Thornvale.Maps.HexMaps.Grind;

/// <summary>A battle in the list. One that no way leads to yet sends the player back to the map.</summary>
public sealed class GrindBattleItemPresenter : Component
{
    [SceneField] LocalizableText _name = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] TimeRecordPresenter _bestTime = null!;
    [SceneField] SceneObject _enemies = null!;
    [SceneField] PrizeList _drops = null!;
    [SceneField] ActionButton _engage = null!, _explore = null!;
    [SceneField] Template _enemy = null!;
    GrindBattleItem _item = null!;
    GrindPanel _panel = null!;

    protected override void Awake()
    {
        _engage.Subscribe(() => _panel.EngageAction(_item));
        _explore.Subscribe(() => _panel.Explore?.Invoke());
    }

    public void Setup(GrindBattleItem item, GrindPanel panel)
    {
        (_item, _panel) = (item, panel);
        _name.IDS = LocalizationHelper.HexMapTileName(item.Tile.Name);
        _stars.Count = Math.Max(0, item.State.GradeCompletion);
        _bestTime.Object.SetActive(item.State.SavedTime > 0);
        _bestTime.Setup(item.State.SavedTime);
        _bestTime.ShowNewRecordLabel(panel.IsNewRecord(item));
        _engage.Object.SetActive(item.Explored);
        _explore.Object.SetActive(!item.Explored);
        _engage.SetIconWithValue(item.Battle.GetPrice());
        foreach (var old in _enemies.Children.ToArray()) old.Destroy();
        foreach (var enemy in HexBattleWindows.EnemiesOf(item.Battle))
        {
            var icon = _enemy.Instantiate<EnemyIcon>(_enemies);
            icon.Setup(enemy);
            icon.Subscribe(() => panel.OpenEnemyWindowAction(item, enemy));
        }
        _drops.SetPrizeList(panel.GetDrops(item), drop => panel.OpenDropAction(item, drop).Forget());
    }
}
