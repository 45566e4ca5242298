namespace Thornvale.Altar.Summoning.Wishes;

public sealed class WishlistItemPresenter : PanelBase<WishlistItem>
{
    [SceneField] SceneObject _hero = null!, _nobody = null!, _progress = null!;
    [SceneField] SimpleHeroIcon _icon = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] Text _progressText = null!;
    [SceneField] ActionButton _change = null!;
    [SceneField] SignButton _info = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void BindModel()
    {
        DisposeOnUnbind(_change.Subscribe(Model.ChangeHero));
        DisposeOnUnbind(_info.Subscribe(Model.OpenInfoWindow));
        Refresh();
    }

    /// <summary>The list tells when anything may have changed.</summary>
    public void Refresh()
    {
        Object.SetActive(Model.IsVisible);
        var (hero, progress) = (Model.Hero, Model.Progress);
        _hero.SetActive(hero != null);
        _nobody.SetActive(hero == null);
        if (hero != null) _icon.Setup(hero.AppearanceId, hero.BaseAscension, awake: 0, () => Model.OpenHeroDetails().Forget());
        if (hero == null) _name.IDS = "altar.wishlist.empty";
        else _name.SetIdsWithParams("altar.wishlist.hero", LocalizationHelper.CreatureName(hero.CreatureConfigId));
        _change.LabelIds = hero == null ? "altar.wishlist.choose" : "altar.wishlist.change";
        _progress.SetActive(progress != null);
        if (progress is not { } count || hero == null) return;
        _progressText.Value = _texts.FormatAsScope(count.Tries, count.Limit);
        _progressText.Color = RarityColorSet.GetColor(hero.Rarity);
    }
}
