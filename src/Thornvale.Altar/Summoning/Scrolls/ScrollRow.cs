using Thornvale.Altar.Summoning.Rarities;

namespace Thornvale.Altar.Summoning.Scrolls;

/// <summary>A scroll in the list: what it is, who can come, and how many the player has.</summary>
public sealed class ScrollRow : Component
{
    [SceneField] Button _button = null!;
    [SceneField] PrefabFromBundle _scroll = null!;
    [SceneField] LocalizableText _name = null!, _description = null!, _pityText = null!;
    [SceneField] Text _amount = null!;
    [SceneField] ChangePreviewBarPresenter _pieces = null!;
    [SceneField] RarityStrip _rarities = null!;
    [SceneField] SceneObject _pity = null!, _glow = null!;
    [SceneField] SignButton _pityInfo = null!;
    [SceneField] ActionButton _callLegend = null!;
    [SceneField] DotNotificationComponent _news = null!;
    [Inject] LocalizationManager _texts = null!;
    ScrollItem? _item;

    protected override void Awake()
    {
        _button.Subscribe(() => _item!.Open());
        _pityInfo.Subscribe(() => _item!.ShowPity());
        _callLegend.Subscribe(() => _item!.Open());
    }

    public void Show(ScrollItem item)
    {
        if (_item?.ScrollId != item.ScrollId) _scroll.Setup("local_scrolls", item.ScrollId);
        _item = item;
        _name.IDS = item.IsShard ? LocalizationHelper.ScrollShardNameKey(item.ScrollId) : LocalizationHelper.ScrollNameKey(item.ScrollId);
        _description.SetIdsWithParams(LocalizationHelper.GameItemDescription(item.ScrollId), [LocalizationHelper.ScrollDescription(item.Rarities, _texts)]);
        _pieces.Object.SetActive(item.IsShard);
        _pieces.Label = _texts.FormatAsScope(item.Amount, item.Required);
        _pieces.Reset((float)item.Amount / Math.Max(1, item.Required));
        _amount.Value = item.IsShard ? "" : _texts.FormatAsNumber(item.Amount);
        _amount.Color = item.Amount > 0 ? Palette.TextGold : Palette.TextOff;
        var certain = item.Pity == PitySystemState.GUARANTEE;
        _rarities.Show(item.Rarities, certain ? item.HighestRarity : CreatureRarity.UNDEFINED, item.IsLegendBlessed, item.Boost);
        _glow.SetActive(certain);
        _callLegend.Object.SetActive(certain && item.IsShard && item.Amount >= item.Required);
        _pity.SetActive(item.Pity != PitySystemState.INACTIVE);
        _pityText.ShowPity(item.Pity, item.Streak, item.Guarantee);
        _news.Setup(item.IsNew);
    }
}
