namespace Thornvale.Maps.HexMaps.Details;

public sealed class BattleHexDetailPanelPresenter : HexDetailPanelPresenter<BattleHexDetailPanel>
{
    [SceneField] LocalizableText _description = null!, _enemiesTitle = null!;
    [SceneField] SceneObject _enemies = null!;
    [SceneField] PrizeList _drops = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] TimeRecordPresenter _bestTime = null!;
    [SceneField] ActionButton _starsInfo = null!, _engage = null!;
    [SceneField] LessonPointer _lesson = null!;
    [SceneField] Template _enemy = null!;
    [Inject] ToastManager2 _toasts = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_starsInfo.Subscribe(Model.OpenStarsInfoAction));
        DisposeOnUnbind(_engage.Subscribe(Engage));
    }

    protected override void UnbindModel() => _drops.Clear();

    public override void Activate()
    {
        base.Activate();
        if (!Model.HighlightEngageButton) return;
        _lesson.PointAt(_engage.Object);
        _objectHighlighter.SetHighlight(Frame.Object, true, orderOffset: -1); // the lesson speaks of who waits here, and of what there is to win
    }

    public override void Deactivate()
    {
        _lesson.PointAt(null);
        _objectHighlighter.SetHighlight(Frame.Object, false);
        base.Deactivate();
    }

    void Engage()
    {
        if (Model.IsRegionOpen) Model.EngageAction();
        else _toasts.Show(new Toast { Description = "regions.dust_rift_timeout_closed.toast" });
    }

    protected override void Refresh()
    {
        Frame.TitleIds = LocalizationHelper.HexMapTileName(Model.Tile.Name);
        Frame.Closeable = !Model.DisableNonEssentialButtons;
        if (Model.TileState is { EnemyHealth: < 1 and var health }) _description.SetIdsWithParams("hexmap.details.siege", _texts.FormatAsPercent(health));
        else _description.SetIdsWithParams(LocalizationHelper.HexMapTileDescription(Model.Tile.Name));
        _starsInfo.Object.SetActive(!Model.DisableNonEssentialButtons);
        if (Model.Battle is not { } battle) return;
        _enemiesTitle.IDS = battle.Waves.Count > 1 ? "hexmap.details.last_wave" : "hexmap.details.enemies";
        if (Model.IsFree) (_engage.IconValue, _engage.Icon) = ("", null);
        else _engage.SetIconWithValue(battle.GetPrice());
        _stars.Count = Math.Max(0, Model.TileState?.GradeCompletion ?? 0);
        var best = Model.TileState?.SavedTime ?? 0;
        _bestTime.Object.SetActive(best > 0);
        _bestTime.Setup(best);
        _bestTime.ShowNewRecordLabel(Model.IsNewRecord);
        _drops.SetPrizeList(Model.Drops, Model.DisableNonEssentialButtons ? null : drop => Model.OpenDropAction(drop).Forget());
        foreach (var old in _enemies.Children.ToArray()) old.Destroy();
        foreach (var enemy in Model.Enemies)
        {
            var icon = _enemy.Instantiate<EnemyIcon>(_enemies);
            icon.Setup(enemy);
            icon.Button.Interactable = !Model.DisableNonEssentialButtons;
            icon.Subscribe(() => Model.OpenEnemyWindowAction(enemy));
        }
    }
}
