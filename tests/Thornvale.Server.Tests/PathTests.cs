using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;
using Thornvale.Server.Quests;
using Thornvale.Server.Routes;

namespace Thornvale.Server.Tests;

/// <summary>The Path leads on step by step, and nobody is held up for ever.</summary>
public sealed class PathTests : IDisposable
{
    readonly TestPlayer _player = new();

    public void Dispose() => _player.Dispose();

    QuestsCollection Steps => _player.State.PathOfDestiny.Quests!;

    void Do(string what, int amount = 1, object? to = null)
    {
        var player = _player.Request();
        player.Did(what, amount, to);
        _player.Get<Transactions>().Count(player);
    }

    List<RewardItem> Claim(string step) => _player.Ask<PodClaimRewardMessage.Response>("pathOfDestiny/ClaimReward", new PodClaimRewardMessage.Request { PodId = step })!.Rewards;

    [Fact]
    public void A_step_pays_once_and_opens_the_next_one()
    {
        _player.Request();
        Assert.Equal((100, 1), (Steps.Keys.Length, Steps.AllItems.Count(step => !step.Locked)));
        Assert.Throws<RequestRefused>(() => Claim("path_1"));
        Do("open_scroll", 5); // its turn comes later, and yet it counts
        Do("finish_battle", to: new FoughtBattle(new() { Id = "battle01.1", Difficulty = Difficulty.NORMAL }, BattleType.HEX_MAP, BattleStatus.WON));
        Assert.Equal("gold", Claim("path_1").Single().Name);
        Assert.Throws<RequestRefused>(() => Claim("path_1"));
        Assert.Equal((false, 2), (Steps.GetItem("path_2")!.Locked, Steps.GetItem("path_2")!.Counter));
        Assert.Throws<RequestRefused>(() => Claim("path_3"));
        Claim("path_2");
        Assert.Equal(2, _player.State.PathOfDestiny.FinishedQuests.Count);
    }

    [Fact]
    public void A_new_terrace_is_announced_and_the_summit_pays_a_hero()
    {
        _player.Request();
        for (int number = 1; number <= 100; number++)
        {
            var step = Steps.GetItem($"path_{number}")!;
            Assert.False(step.Locked);
            step.Counter = _player.Request().Config.QuestsConfig[step.Id].Target;
            var prizes = Claim($"path_{number}");
            if (number == 100) Assert.Equal("amon-tet", prizes[0].Name);
        }
        Assert.Equal([PodTier.NIGHTMARE, PodTier.HELL, PodTier.INFERNO],
            _player.State.NotificationCollection.GetNotifications<UnlockedPathOfDestinyDifficultyNotificationDetails>().Values.Select(news => news.Tier).Order());
    }
}
