namespace Thornvale.Altar.Summoning.Wishes;

public sealed class WishlistPanelPresenter : PanelBase<WishlistPanel>
{
    [SceneField] SceneObject _wish = null!, _noWish = null!;
    [SceneField] SimpleHeroIcon _icon = null!;
    [SceneField] SignButton _remove = null!, _info = null!;
    [SceneField] LocalizableText _text = null!;
    [SceneField] FilterSectionPresenter _filter = null!;
    [SceneField] HeroGrid _heroes = null!;

    protected override void BindModel()
    {
        var model = Model;
        DisposeOnUnbind(_remove.Subscribe(model.RemoveHero));
        DisposeOnUnbind(_info.Subscribe(model.OpenInfoWindow));
        _filter.Setup(model.RarityFilter);
        _heroes.Clicked += model.OnHeroClick;
        _heroes.LongPressed += model.ShowHero;
        DisposeOnUnbind(new GenericDisposable(() =>
        {
            _heroes.Clicked -= model.OnHeroClick;
            _heroes.LongPressed -= model.ShowHero;
        }));
        model.OnChange += Refresh;
        Refresh();
    }

    protected override void UnbindModel()
    {
        Model.OnChange -= Refresh;
        _filter.CleanUp();
    }

    void Refresh()
    {
        var wish = Model.WishlistHero;
        _wish.SetActive(wish != null);
        _noWish.SetActive(wish == null);
        if (wish != null) _icon.Setup(wish.AppearanceId, wish.BaseAscension, awake: 0, () => Model.ShowHero(wish));
        if (wish == null) _text.IDS = "altar.wishlist.nobody";
        else _text.SetIdsWithParams("altar.wishlist.selected", LocalizationHelper.CreatureName(wish.CreatureConfigId));
        _heroes.Selected = Model.Picked?.CreatureConfigId ?? "";
        _heroes.Show(Model.Heroes);
    }
}
