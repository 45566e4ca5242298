using Thornvale.Client.Services.Chat;
using Thornvale.Client.Services.Quests;
using Thornvale.Maps.HexMaps.Details;
using Thornvale.Maps.HexMaps.Stars;

namespace Thornvale.Maps.HexMaps;

public sealed class HexMapPanelPresenter : PanelBase<HexMapPanel>
{
    const float BarTime = .3f, HighlightDelay = .5f;

    [SceneField] HexMapPresenter2 _map = null!;
    [SceneField] StarsRewardsPanelPresenter _stars = null!;
    [SceneField] ChatMiniBarPresenter _chatBar = null!;
    [SceneField] ExclusivePanelManager _details = null!;
    [SceneField] LessonPointer _lesson = null!;
    [SceneField] PodIconPresenter _path = null!;
    [SceneField] BattleHexDetailPanelPresenter _battle = null!;
    [SceneField] PlaceHexDetailPanelPresenter _place = null!;
    /// <summary>Where the bar of stars stands, without the details and over them.</summary>
    [SceneField] float _barAtEdge = 0, _barOverDetails = 0, _detailsEdge = 0;
    [Inject] Func<Action, ChatBar> _createChatBar = null!;
    [Inject] ApplicationNavigation _navigation = null!;
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;
    [Inject] PodIcon _podIcon = null!;
    SceneObject? _highlighted;

    public override void Initialize()
    {
        RegisterPresenter(panel => panel.StarsRewardsPanel, _stars);
        RegisterPresenter(_ => _podIcon, _path);
        var chat = _createChatBar(() => _navigation.OpenStandaloneChat());
        RegisterPresenter(_ => chat, _chatBar);
        RegisterDataPresenter(_details);
        _details.PresenterMap.Register<BattleHexDetailPanel>(_battle);
        _details.PresenterMap.Register<PlaceHexDetailPanel>(_place);
    }

    protected override void BindModel()
    {
        Model.OnChange += Refresh;
        Model.OnFloatingText += _map.ShowFloatingText;
        Model.StarsRewardsPanel.Changed += PointOn;
        _map.HexClicked += Model.HexClickedAction;
        DisposeOnUnbind(new GenericDisposable(() =>
        {
            Model.OnChange -= Refresh;
            Model.OnFloatingText -= _map.ShowFloatingText;
            Model.StarsRewardsPanel.Changed -= PointOn;
            _map.HexClicked -= Model.HexClickedAction;
        }));
    }

    protected override void UnbindModel()
    {
        _map.Clear();
        Highlight(null);
    }

    public override void Activate()
    {
        base.Activate();
        Refresh();
    }

    void Refresh()
    {
        if (Model.HexMapState == null) return;
        _podIcon.SetSource(Model.IsRift ? "hex_map_rift" : "hex_map_campaign");
        _podIcon.SetUnlocked(!Model.InTutorial);
        ShowAbove(Model.Details == null ? 0 : _detailsEdge);
        _map.Refresh(Model.HexMapState, Model.ActiveHexName, Model.ScrollToHex, Model.InTutorial);
        PointOn();
        if (_details.TargetPanel != Model.Details) _details.SwitchTo(Model.Details).Forget();
        _chatBar.Object.SetActive(Model is { Details: null, InTutorial: false });
        _stars.Rect.MoveYTo(Model.Details == null ? _barAtEdge : _barOverDetails, BarTime).Ease(Eases.OutCubic);
        if (Model.HexToHighlight.Length == 0) Highlight(null);
        else HighlightHex(Model.HexToHighlight).Forget();
    }

    void PointOn() => _map.PointAt(Model.NextStop);

    /// <summary>The map leaves the room below to others, so that the selected place comes into the middle of what is seen.</summary>
    void ShowAbove(float edge)
    {
        _map.Rect.SizeDelta = new(0, -edge);
        _map.Rect.AnchoredPosition = new(0, edge / 2);
    }

    async Task HighlightHex(string hexName)
    {
        if (_map.GetTilePresenter(hexName)?.TopLayer is not { } tile || tile == _highlighted) return;
        Highlight(null);
        await Game.Loop.Delay(HighlightDelay, Lifetime);
        if (HasModel && Model.HexToHighlight == hexName) Highlight(tile);
    }

    /// <summary>The player's flag is lifted with it.</summary>
    void Highlight(SceneObject? tile)
    {
        if (_highlighted != null) _objectHighlighter.SetHighlight(_map.Flag, false);
        _lesson.PointAt(_highlighted = tile);
        if (tile != null) _objectHighlighter.SetHighlight(_map.Flag, true, orderOffset: 1);
    }
}
