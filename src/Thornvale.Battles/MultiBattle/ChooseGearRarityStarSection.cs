using Thornvale.Client.Services.Battles;

namespace Thornvale.Battles.MultiBattle;

/// <summary>Picks the stars of one rarity.</summary>
public sealed class ChooseGearRarityStarSection : Component
{
    [SceneField] Heading _heading = null!;
    [SceneField] SceneObject _stars = null!;
    [SceneField] Template _star = null!;
    readonly List<GearAutoSellButton> _buttons = [];
    CreatureRarity _rarity;

    public void Setup(CreatureRarity rarity, Action<int> toggle)
    {
        _rarity = rarity;
        _heading.TitleIds = rarity == CreatureRarity.UNDEFINED ? "multibattle_settings.sell.all_rarities" : LocalizationHelper.Rarity(rarity, GameItemCategory.GEAR);
        foreach (var stars in MultiBattleAdvancedAutoSellSettingsFilter.AllStars)
        {
            var button = _star.Instantiate<GearAutoSellButton>(_stars);
            button.Stars = stars;
            button.Subscribe(() => toggle(stars));
            _buttons.Add(button);
        }
    }

    public void Refresh(Func<CreatureRarity, int, bool> isSelected)
    {
        foreach (var button in _buttons) button.Selected = isSelected(_rarity, button.Stars);
    }
}
