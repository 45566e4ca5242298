using Thornvale.Client.Services.Battles;
using Thornvale.Client.Services.Settings;

namespace Thornvale.Battles.MultiBattle;

/// <summary>Remembers which gear the player sells at once. Whoever can't choose by rarity has his choice kept by stars alone.</summary>
public sealed class SavedRunSettings(SettingsManager settings)
{
    static readonly Dictionary<CreatureRarity, string> ByRarity = new()
    {
        [CreatureRarity.COMMON] = SettingsManager.MULTI_BATTLE_SELL_COMMON_GEAR_WITH_STARS,
        [CreatureRarity.UNCOMMON] = SettingsManager.MULTI_BATTLE_SELL_UNCOMMON_GEAR_WITH_STARS,
        [CreatureRarity.RARE] = SettingsManager.MULTI_BATTLE_SELL_RARE_GEAR_WITH_STARS,
        [CreatureRarity.EPIC] = SettingsManager.MULTI_BATTLE_SELL_EPIC_GEAR_WITH_STARS,
        [CreatureRarity.LEGENDARY] = SettingsManager.MULTI_BATTLE_SELL_LEGENDARY_GEAR_WITH_STARS,
    };

    static readonly string[] ByStars =
    [
        SettingsManager.MULTI_BATTLE_SELL_GEAR_WITH_STARS_1, SettingsManager.MULTI_BATTLE_SELL_GEAR_WITH_STARS_2,
        SettingsManager.MULTI_BATTLE_SELL_GEAR_WITH_STARS_3, SettingsManager.MULTI_BATTLE_SELL_GEAR_WITH_STARS_4,
        SettingsManager.MULTI_BATTLE_SELL_GEAR_WITH_STARS_5, SettingsManager.MULTI_BATTLE_SELL_GEAR_WITH_STARS_6,
    ];

    public MultiBattleAdvancedAutoSellSettingsFilter LoadAutoSell(bool byRarity)
    {
        var filter = new MultiBattleAdvancedAutoSellSettingsFilter();
        if (byRarity)
        {
            foreach (var (rarity, key) in ByRarity)
                foreach (var digit in settings.GetString(key, "")) filter.Select(rarity, digit - '0', true);
        }
        else
        {
            foreach (var (i, key) in ByStars.Index())
                if (settings.GetBool(key, false)) filter.Select(i + 1, true);
        }
        return filter;
    }

    public void SaveAutoSell(MultiBattleAdvancedAutoSellSettingsFilter filter, bool byRarity)
    {
        if (byRarity)
        {
            foreach (var (rarity, stars) in filter.GenerateSelectedGearAutoSellRules()) settings.SetPreference(ByRarity[rarity], string.Concat(stars));
        }
        else
        {
            foreach (var (i, key) in ByStars.Index()) settings.SetPreference(key, filter.GetSelectedRaritiesForStar(i + 1).Any());
        }
    }
}
