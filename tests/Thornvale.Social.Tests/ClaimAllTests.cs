using Thornvale.Server.Players;
using Thornvale.Social.Missions;

namespace Thornvale.Social.Tests;

/// <summary>Where several prizes wait, one click takes them all, with the real server.</summary>
public sealed class ClaimAllTests : IDisposable
{
    const int Gift = 50;

    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(ApplicationFeatures.MISSIONS)]
    [InlineData(ApplicationFeatures.CHALLENGES)]
    [InlineData(ApplicationFeatures.PATH_OF_DESTINY)]
    [InlineData(ApplicationFeatures.BATTLE_PASS)]
    [InlineData(ApplicationFeatures.INBOX)]
    public void One_click_takes_all_that_waits(string feature)
    {
        var state = _game.App.Get<Gamestate>();
        _game.OnServer(player => Prepare(feature, player));
        _game.HearNews();
        Assert.Equal(3, CountWaiting(feature, state));
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoToFeature(feature).Forget());
        _game.Until(() => _game.Texts().Contains("Take all") && !_game.App.Get<NavigationManager>().InTransition);
        _game.Run(.5);
        _game.Lag = 1.5;
        _game.Click("Take all");
        _game.Run(2); // one wait for all
        Assert.Equal(0, CountWaiting(feature, state));
        Assert.Contains(_game.Texts(), text => text.StartsWith("You have got", StringComparison.Ordinal));
        _game.Run(1);
        Assert.DoesNotContain("Take all", _game.Texts());
        if (feature == ApplicationFeatures.INBOX) Assert.Contains(_game.Texts(), text => text.Contains($"x{2 * Gift}")); // equal ones are counted together
    }

    [Fact]
    public void Nothing_moves_below_the_pointer_of_whoever_takes_one_prize_after_the_other()
    {
        string[] Order() => [.. _game.App.Get<MissionsPanel>().MissionItems.Select(item => item.Mission.Id)];
        _game.OnServer(player => Prepare(ApplicationFeatures.MISSIONS, player));
        _game.HearNews();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenMissions(new()));
        _game.Until(() => _game.Texts().Contains("Take all") && !_game.App.Get<NavigationManager>().InTransition);
        var order = Order();
        foreach (var left in new[] { 2, 1 })
        {
            _game.Run(.5);
            _game.Click("Take");
            _game.Until(() => CountWaiting(ApplicationFeatures.MISSIONS, _game.App.Get<Gamestate>()) == left);
            Assert.Equal(order, Order());
            Assert.Contains("Take all", _game.Texts()); // without it the list would rise
        }
        _game.Click("Vale");
        _game.Run(3);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenMissions(new()));
        _game.Run(3);
        Assert.Contains("Take", _game.Texts());
        Assert.DoesNotContain("Take all", _game.Texts());
    }

    static void Prepare(string feature, PlayerRequest player)
    {
        switch (feature)
        {
            case ApplicationFeatures.MISSIONS:
                foreach (var mission in player.Change(s => s.DailyMissions).Missions.Where(mission => !mission.MetaMission).Take(3)) mission.Counter = mission.Target;
                break;
            case ApplicationFeatures.CHALLENGES:
                foreach (var quest in player.Change(s => s.Challenges).Lines[ChallengesCategory.HEROES].Quests.Take(3)) quest.Counter = player.Config.QuestsConfig[quest.Id].Target;
                break;
            case ApplicationFeatures.PATH_OF_DESTINY:
                foreach (var step in player.Change(s => s.PathOfDestiny).Quests!.AllItems.Take(3)) step.Counter = 1000;
                break;
            case ApplicationFeatures.BATTLE_PASS:
                player.Change(s => s.Commander).Level = 3;
                break;
            default:
                foreach (var item in (string[])["coin", "coin", "gold"]) Prizes.Send(player, new() { Name = item, Amount = Gift }, WaitingRewardType.QUESTS);
                break;
        }
    }

    static int CountWaiting(string feature, Gamestate state) => feature switch
    {
        ApplicationFeatures.MISSIONS => state.DailyMissions.Missions.Count(mission => mission is { MetaMission: false, Completed: true, Claimed: false }),
        ApplicationFeatures.CHALLENGES => state.Challenges.Lines[ChallengesCategory.HEROES].Quests.Take(3).Count(quest => !quest.Claimed),
        ApplicationFeatures.PATH_OF_DESTINY => state.PathOfDestiny.Quests!.AllItems.Take(3).Count(step => !step.Claimed),
        ApplicationFeatures.BATTLE_PASS => state.Commander.Level - state.BattlePass.PrestigeStates[0].ClaimedFreeRewards.Length,
        _ => state.InboxRewardsCollection.Keys.Length,
    };
}
