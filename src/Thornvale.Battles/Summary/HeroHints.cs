using Thornvale.Client.Contracts.Heroes;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Battles.Summary;

/// <summary>How a hero gets stronger, and where.</summary>
/// <param name="Ids">The key of its words.</param>
public sealed record HeroHint(HeroHintType Type, string Ids, string Icon, HeroesSceneParameters.Mode OpenMode, Func<Creature, bool> IsApplicableTo);

/// <summary>Gives tips to those who have lost.</summary>
public sealed class HeroHints
{
    const int HighestGearLevel = 15;

    readonly Gamestate _gamestate;
    readonly GameConfig _config;
    readonly HeroHint[] _hints;

    public HeroHints(Gamestate gamestate, GameConfig config)
    {
        (_gamestate, _config) = (gamestate, config);
        _hints =
        [
            new(HeroHintType.Lvl_up, "global.game_summary_window.label.tip_level_up", "turn_friend", HeroesSceneParameters.Mode.LEVEL_UP, hero => !IsMaxed(hero)),
            new(HeroHintType.Ascension, "global.game_summary_window.label.tip_rank_up", "star_big", HeroesSceneParameters.Mode.ASCENSION,
                hero => IsMaxed(hero) && !HasAllStars(hero)),
            new(HeroHintType.More_eq, "global.game_summary_window.label.tip_equip_gear", "gear_armor_rare", HeroesSceneParameters.Mode.EQUIPMENT,
                HasGearForEmptySlot),
            new(HeroHintType.Upgrade_eq, "global.game_summary_window.label.tip_upgrade_gear", "gear_weapon_rare", HeroesSceneParameters.Mode.EQUIPMENT,
                hero => hero.Equipment.IsFullyEquipped() && !HasFullyUpgradedEquipment(hero)),
            new(HeroHintType.New_eq, "global.game_summary_window.label.tip_better_gear", "gear_helmet_rare", HeroesSceneParameters.Mode.EQUIPMENT,
                hero => IsMaxed(hero) && HasAllStars(hero) && HasFullyUpgradedEquipment(hero) && HasBetterGear(hero)),
            new(HeroHintType.Skill_lvl_up, "global.game_summary_window.label.tip_skillbook", "item_skillbook_common_icon",
                HeroesSceneParameters.Mode.SKILLS_LEVEL_UP,
                hero => hero.GetOpenActiveLevels(config.SkillsLevelsConfig) + hero.GetOpenPassiveLevels(config.SkillsLevelsConfig) > 0 && HasBookFor(hero)),
        ];
    }

    /// <summary>Any that helps him. It stays the same after one battle, until he has followed it.</summary>
    public HeroHint? GetHintFor(Creature hero, string battle) =>
        _hints.Where(hint => hint.IsApplicableTo(hero)).MinBy(hint => HashCode.Combine(battle, hero.Id, hint.Type));

    bool IsMaxed(Creature hero) => _config.AscensionMaxLevelConfig.IsMaxed(hero);
    bool HasAllStars(Creature hero) => hero.Ascension >= _config.AscensionMaxLevelConfig.GetMaxAscension();

    bool HasFullyUpgradedEquipment(Creature hero) =>
        hero.Equipment.GetEquippedGearCollection().TrueForAll(gear => _gamestate.GearCollection.GetItem(gear)?.Level >= HighestGearLevel);

    // Nobody is sent for what he does not have.

    bool HasGearForEmptySlot(Creature hero) =>
        _gamestate.GearCollection.AllNotUsedGears.Any(gear => hero.Equipment.GearIdInSlot(gear.SlotType) == Equipment.EMPTY_SLOT);

    bool HasBetterGear(Creature hero) => _gamestate.GearCollection.AllNotUsedGears.Any(gear =>
        _gamestate.GearCollection.GetItem(hero.Equipment.GearIdInSlot(gear.SlotType)) is { } worn &&
        (gear.Rarity, gear.Stars).CompareTo((worn.Rarity, worn.Stars)) > 0);

    bool HasBookFor(Creature hero) =>
        _config.SkillbooksConfig.Skillbooks.Exists(book => _gamestate.GameItems.GetAmount(book.Id) > 0 && _config.SkillbooksConfig.CanTeach(book.Id, hero));
}
