using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Shared;
using Thornvale.Maps.Hexes;
using Field = Thornvale.Core.Model.Config.LobbyMapTileConfig.FieldType;

namespace Thornvale.Maps.Lobby;

public sealed class LobbyHexMapPresenter : PanelBase<LobbyHexMap>
{
    const float StaggerTime = .3f;

    /// <summary>What a lesson opens one after the other.</summary>
    static readonly Field[] TutorialFields = [Field.OPEN_LEXICON, Field.SCROLLS, Field.OPEN_LIBRARY, Field.OPEN_THEATRE];

    [SceneField] ScrollView _scrollRect = null!;
    [SceneField] HexCollectionView _collectionView = null!;
    [SceneField] Template _tile = null!;
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;

    IEnumerable<LobbyTileComponent> Tiles => _collectionView.Items.Values.Select(item => item.Object.Get<LobbyTileComponent>()!);

    protected override void BindModel()
    {
        var config = Model.GetLobbyMapConfig();
        Model.OnChanged += Refresh;
        Model.OnUnlockHex += UnlockHex;
        Model.OnTutorialUnlockButtons = TutorialUnlockButtons;
        DisposeOnUnbind(new GenericDisposable(() =>
        {
            Model.OnChanged -= Refresh;
            Model.OnUnlockHex -= UnlockHex;
            Model.OnTutorialUnlockButtons = null;
        }));
        _collectionView.Center = config.GetHexTileConfig(config.CenterHexName)?.Axial ?? default;
        Refresh();
    }

    protected override void UnbindModel() => _collectionView.Clear();

    void Refresh()
    {
        var config = Model.GetLobbyMapConfig();
        _collectionView.Refresh(config.Tiles.Select(tile => new HexKey(tile.Axial, tile.Name)), key =>
        {
            var tile = _tile.Instantiate<LobbyTileComponent>(_collectionView.Object);
            tile.Setup(config.GetHexTileConfig(key.Name)!, Model);
            return tile.Rect;
        });
        foreach (var tile in Tiles)
        {
            var state = Model.GetButtonState(tile.FieldType)!;
            tile.Refresh(state);
            _objectHighlighter.SetHighlight(tile.ObjectToHighlight, state.Highlighted, state.TutorialClickable);
            if (state.TutorialClickable) TutorialHandPointerHelper.ShowHand(_widgetOverlay, tile.Rect, TutorialHandPointerHelper.TOP_TO_DOWN);
        }
        _scrollRect.Vertical = !Model.IsTutorialEnabled;
    }

    void UnlockHex(Field field)
    {
        foreach (var tile in Tiles.Where(tile => tile.FieldType == field)) tile.UnlockAnimation(Model.GetButtonState(field)!).Forget();
    }

    async Task TutorialUnlockButtons()
    {
        var unlocking = new List<Task>();
        foreach (var tile in Tiles.Where(tile => TutorialFields.Contains(tile.FieldType)))
        {
            await Game.Loop.Delay(StaggerTime, Lifetime);
            unlocking.Add(tile.UnlockAnimation(Model.GetButtonState(tile.FieldType)!));
        }
        await Task.WhenAll(unlocking);
    }
}
