using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;
using Thornvale.Server.Routes;

namespace Thornvale.Server.Tests;

/// <summary>Each level pays once on a track that is open, and the last pass stays open for two weeks.</summary>
public sealed class PassTests : IDisposable
{
    const string Free = "FREE", Premium = "PREMIUM";

    readonly TestPlayer _player = new();

    public void Dispose() => _player.Dispose();

    BattlePass Pass => _player.State.BattlePass;

    List<RewardItem> Claim(int prestige, int level, string type) =>
        _player.Ask<ClaimBattlePassRewardMessage.Response>("battlePass/ClaimReward",
            new ClaimBattlePassRewardMessage.Request { Prestige = prestige, Level = level, RewardType = type })!.Rewards;

    void Buy(string pass) => _player.Ask<object>("store/Buy", new StoreBuyMessage.Request { ProductId = $"battle_pass_{pass}_prestige" });

    [Fact]
    public void A_level_pays_once_on_each_open_track()
    {
        Assert.Equal("coin", Claim(0, 1, Free).Single().Name);
        Assert.Throws<RequestRefused>(() => Claim(0, 1, Free));
        Assert.Throws<RequestRefused>(() => Claim(0, 1, Premium));
        Assert.Throws<RequestRefused>(() => Claim(0, 2, Free));
        Assert.Throws<RequestRefused>(() => Claim(0, 0, Free));
        Assert.Throws<RequestRefused>(() => Claim(0, 1, "GOLDEN"));
        Assert.Throws<RequestRefused>(() => Claim(-1, 1, Free));
        Assert.Throws<RequestRefused>(() => Buy("previous"));
        Buy("current");
        Assert.Throws<RequestRefused>(() => Buy("current"));
        Assert.Equal(2, Claim(0, 1, Premium).Count);
        Assert.Throws<RequestRefused>(() => Claim(0, 1, Premium));
    }

    [Fact]
    public void A_new_level_tells_of_its_prizes_and_a_new_prestige_leaves_the_last_pass_open_for_two_weeks()
    {
        var levels = _player.Get<PlayerLevels>();
        var player = _player.Request();
        levels.Gain(player, levels.ExperienceFor(0, 1));
        var news = _player.State.NotificationCollection.GetNotifications<PlayerLevelUpNotificationDetails>().Values.Single();
        Assert.Equal((2, "healing_potion", 2), (news.Level, news.FreeBattlePassRewards.Single().Name, news.PremiumBattlePassRewards.Count));

        for (int level = 2; level <= 50; level++) levels.Gain(player, levels.ExperienceFor(0, level));
        Assert.Equal((1, 1), (_player.State.Commander.Prestige, _player.State.Commander.Level));
        Assert.Equal([0, 1], _player.Ask<GetBattlePassRewardsMessage.Response>("battlePass/GetRewardsInfo", new { })!.PrestigeRewards.Select(pass => pass.Prestige));
        Assert.Throws<RequestRefused>(() => Claim(1, 2, Free));
        Claim(0, 50, Free);
        Buy("previous");
        Assert.Equal("dragon_egg", Claim(0, 50, Premium)[0].Name);
        Assert.Equal([0], Pass.UnlockedPremiumPasses);
        _player.Time.Pass(TimeSpan.FromDays(13));
        Claim(0, 49, Free);
        _player.Time.Pass(TimeSpan.FromDays(1));
        Assert.Throws<RequestRefused>(() => Claim(0, 48, Free));
        Claim(1, 1, Free);
    }

    /// <summary>A level without a prize would light the dot for ever.</summary>
    [Fact]
    public void Each_level_has_a_prize_on_both_tracks()
    {
        var names = _player.Ask<GetBattlePassRewardsMessage.Response>("battlePass/GetRewardsInfo", new { })!.PrestigeRewards.Single().Rewards;
        Assert.Equal(50, names.Count);
        Assert.All(names.SelectMany(level => level), name => Assert.NotEmpty(_player.Request().Config.NamedRewardsConfig[name].Rewards));
    }
}
