namespace Thornvale.Altar.Summoning.Chances;

public sealed class MercySystemTableRow : Component
{
    [SceneField] ImageFromBundle2 _icon = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] RarityPlate _rarity = null!;
    [SceneField] Text _threshold = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(MercySystemConfig.Item item)
    {
        _icon.Setup(AssetPaths.ItemIcon(item.ScrollId));
        _name.IDS = LocalizationHelper.ScrollShortNameKey(item.ScrollId);
        _rarity.Setup(item.Rarity, guaranteed: default, icon: "");
        _threshold.Value = _texts.FormatAsNumber(item.Threshold);
    }
}
