using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>An item with its picture, rarity and amount. The configuration tells what kind of item a name means.</summary>
public sealed class ItemIcon : Component
{
    [SceneField] ItemSlot _slot = null!;
    [SceneField] ImageFromBundle2 _picture = null!;
    [Inject] GameConfig _config = null!;
    [Inject] LocalizationManager _localizationManager = null!;

    public void Setup(RewardItem reward) => Setup(reward.Name, reward.Amount, (reward as GearRewardItem)?.Rarity);
    public void Setup(GameItem item) => Setup(item.Name, item.Amount, (item as GearItem)?.Rarity);

    /// <param name="ownRarity">Gear of one name comes in several.</param>
    void Setup(string name, int amount, CreatureRarity? ownRarity)
    {
        var (picture, rarity) = Describe(name);
        _picture.Setup(picture);
        _slot.Rarity = ownRarity ?? rarity;
        _slot.Amount = amount > 1 ? _localizationManager.FormatAsShortNumber(amount) : "";
    }

    (string Picture, CreatureRarity Rarity) Describe(string name) => _config.GameItemsConfig.GetCategory(name) switch
    {
        GameItemCategory.HERO when _config.CreaturesConfig.GetCreatureConfig(name) is { } hero => (AssetPaths.Avatar(hero.AppearanceId), hero.Rarity),
        GameItemCategory.RELIC when _config.RelicsConfig.Relics.Find(relic => relic.RelicId == name) is { } relic =>
            (AssetPaths.RelicIcon(relic.Icon), relic.Rarity),
        GameItemCategory.GEAR => (AssetPaths.GearIcon(name), CreatureRarity.COMMON),
        _ => (AssetPaths.ItemIcon(name), CreatureRarity.COMMON),
    };
}
