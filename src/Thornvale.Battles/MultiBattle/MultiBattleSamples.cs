using Thornvale.Battles.Modes;
using Thornvale.Battles.Modes.Hex;
using Thornvale.Client.Services.Battles;
using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Battles.MultiBattle;

[GallerySamples]
static class MultiBattleSamples
{
    public static MultiBattleSettings RunSettings(CampaignBattleMode mode, Func<HexBattleMode, BattleRun, MultiBattleSettings> create, GameConfig config) =>
        create(mode, new(config.BattleActionsConfig.Configs[0]) { Team = new(), Stars = 3 });

    public static MultiBattleAdvancedAutoSellSettingsWindow RunAutoSell(WindowStack windows)
    {
        var filter = new MultiBattleAdvancedAutoSellSettingsFilter();
        filter.Select(2, true);
        filter.Select(CreatureRarity.COMMON, 3, true);
        return new(windows, filter);
    }

    public static MBSummaryWindow RunSummary(MultiBattleService run, Func<bool, MBSummaryWindow> create, GameConfig config, Gamestate gamestate)
    {
        foreach (var (i, hero) in config.CreaturesConfig.Creatures.Take(5).Index())
            gamestate.HeroCollection.SetItem(i + 1, new()
            {
                Id = i + 1, CreatureConfigId = hero.CreatureConfigId, AppearanceId = hero.AppearanceId, Color = hero.Color, Rarity = hero.Rarity, Ascension = 2, Level = 14,
            });
        run.Activate(new() { Cost = new() { Amount = 4 } }, new(), new(10, [], new()));
        run.BattleStarted();
        run.BattleFinished(true, [new() { Name = "coin", Amount = 1620 }, new() { Name = "scroll_bronze", Amount = 2 }, new GearRewardItem { Status = RewardStatus.LOST }],
            gamestate.HeroCollection.Keys.Select(id => new HeroLevelChange { HeroId = id, ExperienceGained = 480 }));
        run.BattleStarted();
        run.BattleFinished(false, [], []);
        run.Reset();
        return create(true);
    }
}
