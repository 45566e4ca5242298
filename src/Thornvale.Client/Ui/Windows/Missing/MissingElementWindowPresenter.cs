using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

public sealed class MissingElementWindowPresenter : WindowPresenter<MissingElementWindow>
{
    [SceneField] LocalizableText _description = null!;
    [SceneField] NewHeroCardPresenter _hero = null!;
    [SceneField] HeroKind _heroKind = null!;
    [SceneField] SceneObject _links = null!;
    [SceneField] Template _link = null!;
    [Inject] IAssets _assets = null!;
    [Inject] GameConfig _config = null!;
    readonly List<SceneObject> _rows = [];

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        var model = Model;
        Frame.TitleIds = model.Title;
        _description.IDS = model.Description;
        _hero.Object.SetActive(model.Hero != null);
        if (model.Hero != null) _hero.Setup(model.Hero);
        var kind = _config.CreaturesConfig.GetCreatureConfig(model.Hero?.CreatureConfigId);
        _heroKind.Object.SetActive(kind != null);
        if (kind != null) _heroKind.Setup(kind.CreatureConfigId, kind.Rarity, kind.Class);
        foreach (var link in model.Links)
        {
            var row = _link.Instantiate<LinkButtonPresenter>(_links);
            row.Setup(link, _assets.Get<Sprite>(link.Picture));
            row.Subscribe(() => model.Follow(link));
            _rows.Add(row.Object);
        }
    }

    protected override void UnbindModel()
    {
        foreach (var row in _rows) row.Destroy();
        _rows.Clear();
    }
}

/// <summary>A way to what is missing.</summary>
public sealed class LinkButtonPresenter : Button
{
    [SceneField] ListRow _row = null!;

    public void Setup(LinkButton link, Sprite picture) => (_row.TitleIds, _row.NoteIds, _row.Icon) = (link.Label, link.Note, picture);
}
