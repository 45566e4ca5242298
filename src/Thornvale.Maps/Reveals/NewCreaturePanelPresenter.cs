using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Maps.Reveals;

public sealed class NewCreaturePanelPresenter : RevealPresenter<NewCreaturePanel>
{
    [SceneField] PrefabFromBundle _figure = null!;
    [SceneField] Image _rays = null!, _glow = null!;
    [SceneField] TitleRibbon _name = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] LocalizableText _rarity = null!, _kind = null!;
    [SceneField] Text _rarityText = null!;
    [SceneField] ImageFromBundle2 _kindIcon = null!;
    [SceneField] CanvasGroup _figureGroup = null!, _nameGroup = null!, _starsGroup = null!, _kindGroup = null!, _buttons = null!;
    [SceneField] ParticleEmitter _burst = null!;
    [SceneField] ActionButton _details = null!;
    /// <summary>One for each rarity.</summary>
    [SceneField] Sprite[] _raysOf = null!, _glowOf = null!;
    [Inject] AssetBundleMap _bundles = null!;

    protected override void BindModel()
    {
        _rays.Sprite = _raysOf.For(Model.Rarity);
        _glow.Sprite = _glowOf.For(Model.Rarity);
        _name.TitleIds = Model.Name;
        (_stars.Count, _stars.Of) = (Model.Stars, Model.Stars);
        _rarity.IDS = $"heroes.rarity.{Model.Rarity}".ToLowerInvariant();
        _rarityText.Color = RarityColorSet.GetColor(Model.Rarity);
        _kind.IDS = Model.Kind;
        _kindIcon.Setup(Model.KindIcon);
        if (_bundles.GetBundlePrefab(Model.AppearanceId) is { } bundle) DisposeOnUnbind(_figure.Setup(bundle, Model.AppearanceId));
        DisposeOnUnbind(_details.Subscribe(Model.ShowDetails));
        base.BindModel();
    }

    /// <summary>The hero first, then who he is.</summary>
    protected override Sequence Celebrate()
    {
        _figureGroup.Alpha = _nameGroup.Alpha = _starsGroup.Alpha = _kindGroup.Alpha = _buttons.Alpha = 0;
        return new Sequence()
            .Insert(.3f, _figureGroup.FadeTo(1, .6f)).Insert(.3f, _figure.Rect.ScaleTo(_figure.Rect.Scale, 1).From(default).Ease(Eases.OutBack)).Insert(1, _burst.Play)
            .Insert(1.4f, _nameGroup.FadeTo(1, .5f)).Insert(1.8f, _starsGroup.FadeTo(1, .5f)).Insert(1.8f, _stars.Rect.ScaleTo(1, .5f).From(new(2)))
            .Insert(2.2f, _kindGroup.FadeTo(1, .5f)).Insert(2.5f, _buttons.FadeTo(1, .5f));
    }
}
