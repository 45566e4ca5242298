using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Panels;

public sealed class HeroPreviewPanelPresenter : PanelBase<HeroPreviewPanel>
{
    const int StarPlaces = 6;

    [SceneField] TitleRibbon _nameText = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] AnimatedCircle _rings = null!;
    [SceneField] PrefabFromBundle _figure = null!;
    [SceneField] Image _rays = null!;
    /// <summary>One for each rarity.</summary>
    [SceneField] Sprite[] _raysOf = [];
    [SceneField] BarButton _button = null!;
    [Inject] AssetBundleMap _bundles = null!;

    protected override void BindModel()
    {
        DisposeOnUnbind(_button.Subscribe(Model.Close));
        (_stars.Count, _stars.Awakened, _stars.Blood, _stars.Of) = (Model.Ascension, Model.Awakening, Model.BloodStars, StarPlaces);
        _nameText.TitleIds = LocalizationHelper.CreatureName(Model.CreatureConfigId);
        _rays.Sprite = _raysOf.For(Model.Rarity);
        _rings.Setup(Model.CreatureColor);
        _rings.ProperAnimation();
        if (_bundles.GetBundlePrefab(Model.CreatureAppearanceId) is { } bundle) DisposeOnUnbind(_figure.Setup(bundle, Model.CreatureAppearanceId));
        _figure.Rect.KillTweens(complete: true); // the one before may still grow
        _figure.Rect.ScaleTo(_figure.Rect.Scale, .4f).From(_figure.Rect.Scale * .85f).Ease(Eases.OutBack);
    }
}
