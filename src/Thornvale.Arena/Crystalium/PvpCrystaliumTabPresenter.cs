using System.Numerics;
using Thornvale.Arena.Pvp;
using Thornvale.Client.Contracts.Arena;

namespace Thornvale.Arena.Crystalium;

public sealed class PvpCrystaliumTabPresenter : PanelBase<PvpCrystaliumTab>
{
    [SceneField] SceneObject _colorsGroup = null!, _respecGroup = null!;
    [SceneField] SceneObject _rowsContent = null!;
    [SceneField] Template _row = null!;
    /// <summary>In the order of the colours.</summary>
    [SceneField] PvpCrystaliumRespecButton[] _respecButtons = null!;
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;
    readonly List<PvpCrystaliumStatRowPresenter> _rows = [];
    IReadOnlyList<SceneObject> _highlighted = [];

    public override void Initialize()
    {
        foreach (var (index, button) in _respecButtons.Index()) button.TileColor = (TileColor)(index + 1);
    }

    protected override void BindModel()
    {
        while (_rows.Count < Model.Statistics.Count) _rows.Add(_row.Instantiate<PvpCrystaliumStatRowPresenter>(_rowsContent));
        foreach (var button in _respecButtons) DisposeOnUnbind(button.Subscribe(() => Model.RespecHeader.RespecColor(button.TileColor)));
        Model.Lesson.OnLight += Light;
        Follow(Model, Refresh);
    }

    public override void Activate()
    {
        base.Activate();
        Model.Explain();
    }

    protected override void UnbindModel()
    {
        Model.Lesson.OnLight -= Light;
        Light(PvpCrystaliumTabTutorialState.NONE);
    }

    void Refresh()
    {
        foreach (var (statistic, row) in Model.Statistics.Zip(_rows)) row.Setup(Model.StatList, statistic);
        foreach (var button in _respecButtons) button.Setup(Model.RespecHeader.GetAvailable(button.TileColor), Model.RespecHeader.IsActive(button.TileColor));
    }

    void Light(PvpCrystaliumTabTutorialState part)
    {
        var (targets, offset, rotation) = part switch
        {
            PvpCrystaliumTabTutorialState.STATS => (_rows.ConvertAll(row => row.Title), new Vector2(40, 0), 145),
            PvpCrystaliumTabTutorialState.COLOR => ([_colorsGroup], new Vector2(0, -40), 90),
            PvpCrystaliumTabTutorialState.RESPEC => ([_respecGroup], new Vector2(0, -50), 90),
            PvpCrystaliumTabTutorialState.INFO => ([Object.GetInParents<PvpMainPanelPresenter>()!.HelpButton], new Vector2(0, -90), 90),
            _ => (new List<SceneObject>(), Vector2.Zero, 0),
        };
        foreach (var old in _highlighted) _objectHighlighter.SetHighlight(old, false);
        foreach (var target in targets) _objectHighlighter.SetHighlight(target, true);
        if (targets.Count > 0) TutorialArrowHelper.ShowArrow(_widgetOverlay, targets[0].Rect, offset, rotation: rotation);
        else if (_highlighted.Count > 0) TutorialArrowHelper.HideArrow(_widgetOverlay);
        _highlighted = targets;
    }
}
