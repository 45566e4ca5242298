using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Arena.Pvp;

[GallerySamples]
static class PvpSamples
{
    public static WinStreakInfoWindow WinStreakInfoWindow(WindowStack windowStack, GameConfig config) =>
        new(windowStack, 3, config.PvpBattleConfig.WinStreakConfig.PercentBonusPerLevel);

    public static LeagueRewardWindow LeagueRewardWindow(WindowStack windowStack) =>
        new(windowStack) { IsCycleReward = true, Reward = new() { PreviousLeagueId = "gold_2", PreviousPoints = 1430, PreviousRank = 87 } };

    /// <summary>The player stands high.</summary>
    public static PvpMainPanel PvpLeagues(PvpMainPanel panel, Gamestate gamestate, GameConfig config)
    {
        gamestate.Commander.Nick = "Bad Luck Bo";
        gamestate.PvpData.CurrentLeagueData = new() { CurrentLeagueId = "diamond_3", CurrentPoints = 2711, CurrentRank = 187 };
        panel.SwitchTab(PvpTab.LEAGUES);
        ((PvpLeaguesTab)panel.Current).Show(config.PvpLeaguesConfig.ToDictionary(league => league.Id, _ => new List<RewardItem> { new() { Name = "gold", Amount = 60 } }));
        return panel;
    }

    public static PlayerInfoPanel PlayerInfoPanel(PlayerInfoPanel panel, GameConfig config)
    {
        var heroes = config.CreaturesConfig.Creatures.Take(5).Select(hero => new PvpSimpleHero { CreatureConfigId = hero.CreatureConfigId, Level = 12 });
        panel.OpponentInfo = new() { ProfileInfo = new() { Username = "Bad Luck Bo" }, ArenaPoints = 1430, DefenseTeam = new() { TeamPower = 13020, Heroes = [.. heroes] } };
        return panel;
    }
}
