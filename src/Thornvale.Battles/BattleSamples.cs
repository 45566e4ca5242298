using Thornvale.Battles.Modes;
using Thornvale.Battles.Modes.Hex;
using Thornvale.Battles.Outcome;
using Thornvale.Battles.Summary;
using Thornvale.Battles.Teams;
using Thornvale.Battles.Tutorial;
using Thornvale.Battles.Window.Windows;
using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Battles;

[GallerySamples]
static class BattleSamples
{
    public static BattleTutorialPanel Greeting(LogoutPanel accounts) => new(accounts, () => { });
    public static BattleResultPanel Victory() => new(BattleType.HEX_MAP, BattleStatus.WON, stars: 2, onCompleted: null);
    public static BattleResultPanel Defeat() => new(BattleType.HEX_MAP, BattleStatus.LOSS, stars: 0, onCompleted: null);
    public static TeamPanel Team(CampaignBattleMode mode, SoundsManager sounds, GameConfig config) =>
        new(mode, FirstBattle(config), mode.Editing, sounds);
    public static BattleSummaryPanel Summary(CampaignBattleMode mode, SummaryServices services, GameConfig config) => new(mode, FirstBattle(config), new("", BattleStatus.WON)
    {
        Stars = 3, SavedTime = 80, TurnCount = 9, Prizes =
        [
            new() { Name = "coin", Amount = 222 }, new AvatarRewardItem { Name = "cinder-wyrm_avatar", Amount = 1, LinkedAvatarId = -1 },
            new GearRewardItem { Name = "wolf_weapon", Amount = 1, Rarity = CreatureRarity.EPIC, Stars = 2 },
            new GearRewardItem { Name = "wolf_weapon", Amount = 1, Rarity = CreatureRarity.RARE, Stars = 3, Status = RewardStatus.SOLD },
            new GearRewardItem { Name = "wolf_weapon", Amount = 1, Rarity = CreatureRarity.COMMON, Stars = 1, Status = RewardStatus.LOST },
            .. Enumerable.Range(1, 6).Select(amount => new RewardItem { Name = "scroll_astral", Amount = amount }),
        ],
    }, services);
    public static QueueWindow2 QueueWindow(QueueWindow2 window) => window;
    public static ColorAffinityWindow2 ColorAffinityWindow(ColorAffinityWindow2 window) => window;
    public static TitanRageInfoWindow TitanRageWindow(WindowStack windows) =>
        new(windows, "battlefield.rage_window.title", "battlefield.rage_window.description");

    public static GameplaySettingsWindow GameplaySettingsWindow(GameplaySettingsWindow window)
    {
        window.Setup(allowSurrender: true, () => true, _ => { }, _ => { });
        return window;
    }

    public static ResumeAfterDefeatWindow ResumeAfterDefeatWindow(ResumeAfterDefeatWindow window, GameConfig config)
    {
        window.Reinitialize(config.BattleActionsConfig.Configs[0], "sample");
        return window;
    }

    static BattleRun FirstBattle(GameConfig config) => new(config.BattleActionsConfig.Configs[0]) { Tile = new() { Name = "silverhorn_1" }, Team = new(), Stars = 2 };
}
