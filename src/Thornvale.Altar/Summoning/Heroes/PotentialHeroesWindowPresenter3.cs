namespace Thornvale.Altar.Summoning.Heroes;

public sealed class PotentialHeroesWindowPresenter3 : WindowPresenter<PotentialHeroesWindow2>
{
    const float Below = 30; // or the last row would fade out

    [SceneField] SceneObject _head = null!, _iconBox = null!;
    [SceneField] ImageFromBundle2 _icon = null!;
    [SceneField] LocalizableText _description = null!;
    [SceneField] HeroGrid _grid = null!;
    [SceneField] ActionButton _next = null!;
    [SceneField] GenericActionButton _ok = null!;
    float _maxHeight;

    public override void Initialize() => _maxHeight = Frame.Rect.Size.Y;

    protected override void Close() => Model.CloseAction();

    protected override void BindModel()
    {
        base.BindModel();
        var model = Model;
        Frame.TitleIds = model.Title;
        _head.SetActive(model.Description.Length > 0);
        if (model.Description.Length > 0) _description.SetIdsWithParams(model.Description, model.DescriptionParameters);
        _iconBox.SetActive(model.Icon.Length > 0);
        if (model.Icon.Length > 0) _icon.Setup(model.Icon);
        _ok.Setup(model.Button);
        DisposeOnUnbind(_ok.Subscribe(model.CloseAction));
        _next.Object.SetActive(model.ShowNext != null);
        _next.LabelIds = model.NextLabel;
        if (model.ShowNext != null) DisposeOnUnbind(_next.Subscribe(model.ShowNext));
        _grid.Clicked += model.ShowHero;
        DisposeOnUnbind(new GenericDisposable(() => _grid.Clicked -= model.ShowHero));
        _grid.Show([]);
        Fill(CancelOnUnbind()).Forget();
    }

    async Task Fill(CancellationToken cancel)
    {
        var heroes = await Model.Heroes;
        if (cancel.IsCancellationRequested) return;
        _grid.Show(heroes);
        var size = Frame.Rect.Size with { Y = _maxHeight }; // the last ones may have been few
        Frame.Rect.SetSize(size);
        Frame.Object.LayoutNow();
        Frame.Rect.SetSize(size with { Y = Math.Min(_maxHeight, _maxHeight - _grid.Rect.Size.Y + _grid.ContentHeight + Below) });
    }
}
