using Thornvale.Client.Services.Maps;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

public sealed class FeatureAvailabilityWindowPresenter : BaseConfirmWindowPresenter<FeatureAvailabilityWindow>
{
    const int MostRewards = 4;

    /// <summary>Where the place stands beside its keeper.</summary>
    const float Aside = 190;

    [SceneField] ImageFromBundle2 _picture = null!;
    [SceneField] Figure _keeper = null!;
    [SceneField] LocalizableText _auxTitle = null!, _subLabel = null!;
    [SceneField] SceneObject _auxTitleObject = null!, _items = null!, _features = null!, _footer = null!;
    [SceneField] PrizeList _rewards = null!;
    [SceneField] Template _featureIcon = null!;
    [Inject] ItemTooltipHelper _itemTooltipHelper = null!;
    [Inject] IAssets _assets = null!;

    protected override void BindModel()
    {
        base.BindModel();
        var locked = Model.Status == FeatureStatus.LOCKED;
        Frame.TitleIds = locked ? Model.MainTitleLocked : Model.MainTitleUnlocked;
        _auxTitle.IDS = locked ? Model.AuxTitleLocked : Model.AuxTitleUnlocked;
        _auxTitleObject.SetActive(_auxTitle.IDS.Length > 0);
        _picture.Setup(Model.GraphicAssetName);
        _keeper.Data = Model.Keeper.Length > 0 ? _assets.Get<FigureData>(Model.Keeper) : null;
        _picture.Rect.AnchoredPosition = _picture.Rect.AnchoredPosition with { X = Model.Keeper.Length > 0 ? Aside : 0 };
        _footer.SetActive(Model.Option1 != null || Model.Option2 != null);
        ShowItems();
    }

    protected override void UnbindModel()
    {
        foreach (var icon in _features.Children.ToArray()) icon.Destroy();
        _rewards.Clear();
    }

    /// <summary>What the region opens, or its prizes when that is nothing new.</summary>
    void ShowItems()
    {
        var features = Model.Difficulty == Difficulty.NORMAL && Model.FeaturesOnRegion?.Count > 0 ? Model.FeaturesOnRegion : null;
        _items.SetActive(features != null || Model.PotentialRewards != null);
        _features.SetActive(features != null);
        _rewards.Object.SetActive(features == null);
        _subLabel.IDS = features != null ? "functionalities_locked.findings_description" : "functionalities_locked.rewards_description";
        if (features == null)
            _rewards.SetPrizeList((Model.PotentialRewards ?? []).Take(MostRewards),
                reward => _itemTooltipHelper.OpenItemWindowAsync(reward, CreatureWindowLocation.FEATURE_AVAILABILITY).Forget());
        else foreach (var (place, tags) in features)
            _featureIcon.Instantiate<FeatureIconPresenter>(_features).SetData(ContentIcons.GetIcon(tags), LocalizationHelper.HexMapTileContentName(place));
    }
}
