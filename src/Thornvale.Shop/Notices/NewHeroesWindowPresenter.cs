namespace Thornvale.Shop.Notices;

public sealed class NewHeroesWindowPresenter : WindowPresenter<NewHeroesWindow>
{
    [SceneField] SceneObject _top = null!, _boost = null!;
    [SceneField] ImageFromUrl _banner = null!;
    [SceneField] Text _description = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [SceneField] ActionButton _altar = null!;
    [Inject] LocalizationManager _texts = null!;
    /// <summary>More rows scroll.</summary>
    [SceneField] float _mostRows = 2.4f;

    protected override void Awake() => _list.SetViews<HeroGroup, CreatureConfig[]>(_row, (view, heroes) => view.Setup(heroes, hero => Model.OpenIndex(hero)));

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        var (news, rows) = (Model.News, Model.CreatureRows);
        (Frame.Title, _description.Value) = (_texts.GetTextOrWords(news.Title), _texts.GetTextOrWords(news.Description));
        _top.SetActive(news.Banner.Length > 0);
        DisposeOnUnbind(_banner.SetupOrDisable(news.Banner));
        _boost.SetActive(news.Boost);
        _list.Rect.SetSize(_list.Rect.Size with { Y = Math.Min(rows.Count, _mostRows) * (_list.Length + _list.Gap) });
        _list.SetContent(rows, row => row[0].CreatureConfigId);
        DisposeOnUnbind(_altar.Subscribe(Model.OpenAltar));
    }

    protected override void UnbindModel() => _list.Clear();
}
