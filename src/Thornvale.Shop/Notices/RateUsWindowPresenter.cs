using static Thornvale.Shop.Notices.RateUsWindow;

namespace Thornvale.Shop.Notices;

public sealed class RateUsWindowPresenter : WindowPresenter<RateUsWindow>
{
    [SceneField] ImageFromUrl _hero = null!;
    [SceneField] SceneObject _picture = null!, _default = null!, _opinion = null!, _thanks = null!;
    [SceneField] Button[] _stars = [];
    [SceneField] Image[] _fills = [];
    [SceneField] Sprite _on = null!, _off = null!;
    [SceneField] TextField _words = null!;
    [SceneField] ActionButton _rate = null!, _exit = null!, _send = null!, _thankYou = null!;

    /// <summary>Only its buttons do.</summary>
    public override bool CanDefaultClose => false;
    public override bool HideParentWindow => true;

    protected override void Awake()
    {
        foreach (var (index, star) in _stars.Index()) star.Clicked += () => Model.StarClicked(index + 1);
    }

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        var model = Model;
        _picture.SetActive(model.HeroAssetPath.Length > 0);
        DisposeOnUnbind(_hero.SetupOrDisable(model.HeroAssetPath));
        _words.Value = "";
        _words.Changed += model.OpinionChanged;
        DisposeOnUnbind(new GenericDisposable(() => _words.Changed -= model.OpinionChanged));
        DisposeOnUnbind(_rate.Subscribe(model.RateButtonClicked));
        DisposeOnUnbind(_exit.Subscribe(model.Exit));
        DisposeOnUnbind(_send.Subscribe(model.Send));
        DisposeOnUnbind(_thankYou.Subscribe(model.ThankYou));
        Follow(model, Refresh);
    }

    void Refresh()
    {
        _default.SetActive(Model.Mode == MODE.DEFAULT);
        _opinion.SetActive(Model.Mode == MODE.OPINION);
        _thanks.SetActive(Model.Mode == MODE.THANKS);
        foreach (var (index, fill) in _fills.Index()) fill.Sprite = index < Model.ClickedStar ? _on : _off;
        _rate.Object.SetActive(Model.ClickedStar > 0);
        _send.Interactable = Model.Opinion.Length > 0;
    }
}
