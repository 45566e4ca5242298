using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Shared;

namespace Thornvale.Maps.HexMaps.Details;

public sealed class BattleHexDetailPanelPresenter : PanelBase<BattleHexDetailPanel>
{
    [SceneField] WindowFrame _frame = null!;
    [SceneField] LocalizableText _description = null!;
    [SceneField] SceneObject _enemies = null!;
    [SceneField] PrizeList _drops = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] TimeRecordPresenter _bestTime = null!;
    [SceneField] ActionButton _starsInfo = null!, _engage = null!;
    [SceneField] Template _enemy = null!;
    [Inject] ToastManager2 _toasts = null!;
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;
    bool _isHighlighted;

    protected override void BindModel()
    {
        Model.OnChanged += Refresh;
        _frame.CloseClicked += Model.CloseAction;
        DisposeOnUnbind(new GenericDisposable(() =>
        {
            Model.OnChanged -= Refresh;
            _frame.CloseClicked -= Model.CloseAction;
        }));
        DisposeOnUnbind(_starsInfo.Subscribe(Model.OpenStarsInfoAction));
        DisposeOnUnbind(_engage.Subscribe(Engage));
        Refresh();
    }

    protected override void UnbindModel() => _drops.Clear();

    public override void Activate()
    {
        base.Activate();
        if (!Model.HighlightEngageButton) return;
        _isHighlighted = true;
        _objectHighlighter.SetHighlight(_engage.Object, true, true);
        TutorialHandPointerHelper.ShowHand(_widgetOverlay, _engage.Rect);
    }

    public override void Deactivate()
    {
        if (_isHighlighted)
        {
            _objectHighlighter.SetHighlight(_engage.Object, false, true);
            TutorialHandPointerHelper.HideHand(_widgetOverlay);
        }
        _isHighlighted = false;
        base.Deactivate();
    }

    void Engage()
    {
        if (Model.IsRegionOpen) Model.EngageAction();
        else _toasts.Show(new Toast { Description = "regions.dust_rift_timeout_closed.toast" });
    }

    void Refresh()
    {
        _frame.TitleIds = LocalizationHelper.HexMapTileName(Model.Tile.Name);
        _description.IDS = LocalizationHelper.HexMapTileDescription(Model.Tile.Name);
        _starsInfo.Object.SetActive(!Model.DisableNonEssentialButtons);
        if (Model.Battle is not { } battle) return;
        _engage.SetIconWithLeftValue(battle.Cost);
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
