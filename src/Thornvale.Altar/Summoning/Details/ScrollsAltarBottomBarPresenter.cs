namespace Thornvale.Altar.Summoning.Details;

/// <summary>The bar leaves while heroes are called.</summary>
public sealed class ScrollsAltarBottomBarPresenter : PanelBase<ScrollsAltarBottomBar>
{
    [SceneField] CustomActionBottomBarPresenter _bar = null!;
    [SceneField] CanvasGroup _group = null!;
    [SceneField] SceneObject _counter = null!, _label = null!;
    [SceneField] LocalizableText _counterText = null!, _labelText = null!;
    [SceneField] ImageFromBundle2 _labelIcon = null!;
    [Inject] LocalizationManager _texts = null!;

    public override void Initialize() => RegisterPresenter(model => model.Bar, _bar);

    protected override void BindModel() => Follow(Model, Refresh);

    void Refresh()
    {
        var idle = Model.Stage is OpenScrollStage.NONE or OpenScrollStage.RESULTS;
        if (_group.Interactable != idle) _group.FadeTo(idle ? 1 : 0, .25f);
        _group.Interactable = _group.BlocksRaycasts = idle; // a click there hurries them, too
        _counter.SetActive(Model.Stage == OpenScrollStage.RESULTS && Model.Amount > 0);
        _counterText.SetIdsWithParams(Model.Item.IsShard ? "altar.shards_left" : "altar.scrolls_left", [_texts.FormatAsNumber(Model.Amount)]);
        var boosted = Model.Boost is ScrollBoostType.RARITY_BOOST or ScrollBoostType.RARITY_BOOST_ASTRAL;
        _label.SetActive(boosted || Model.ShowBlessing);
        _labelText.IDS = boosted ? "altar.label.rarity_boost" : Model.Boost == ScrollBoostType.UNDEFINED ? "altar.label.blessed" : "altar.label.blessed_free";
        _labelIcon.Setup(AssetPaths.BoostIconSmall(Model.Boost) is { Length: > 0 } icon ? icon : AssetPaths.BlessingIcon(CreatureRarity.LEGENDARY));
    }
}
