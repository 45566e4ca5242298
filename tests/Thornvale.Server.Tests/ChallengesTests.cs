using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;
using Thornvale.Server.Routes;

namespace Thornvale.Server.Tests;

/// <summary>The same seven challenges come six times, and ask for more each time.</summary>
public sealed class ChallengesTests : IDisposable
{
    const ChallengesCategory Heroes = ChallengesCategory.HEROES;

    readonly TestPlayer _player = new();

    public void Dispose() => _player.Dispose();

    ChallengesLine Line => _player.State.Challenges.Lines[Heroes];

    List<RewardItem> Claim(string quest) =>
        _player.Ask<ClaimChallengeRewardMessage.Response>("challenges/ClaimReward", new ClaimChallengeRewardMessage.Request { Category = Heroes, QuestId = quest })!.Rewards;

    void Do(string what, int amount)
    {
        var player = _player.Request();
        player.Did(what, amount);
        _player.Get<Transactions>().Count(player);
    }

    [Fact]
    public void A_challenge_pays_once_and_what_was_done_counts_on()
    {
        _player.Request();
        Assert.Equal(6, _player.State.Challenges.Lines.Count);
        Do("level_up_hero", 4);
        Assert.Throws<RequestRefused>(() => Claim("heroes_1.1"));
        Do("level_up_hero", 1);
        Assert.Equal("coin", Claim("heroes_1.1").Single().Name);
        Assert.Throws<RequestRefused>(() => Claim("heroes_1.1"));
        Assert.Throws<RequestRefused>(() => Claim("heroes_2.1"));
        Assert.Throws<RequestRefused>(() => Claim(""));

        for (int part = 1; part <= 6; part++)
        {
            Assert.Equal((part, 7, false), (Line.Part, Line.Quests.Count, Line.Finished));
            foreach (var quest in Line.Quests.Where(quest => !quest.Claimed).ToArray())
            {
                quest.Counter = _player.Request().Config.QuestsConfig[quest.Id].Target;
                Claim(quest.Id);
            }
            Assert.Equal(2, Claim("").Count);
            if (part == 1) Assert.Equal(5, Line.Quests[0].Counter);
        }
        Assert.True(Line.Finished);
        Assert.Throws<RequestRefused>(() => Claim(""));
    }

    [Fact]
    public void All_stars_that_a_player_has_count()
    {
        _player.Request();
        _player.State.Commander.BattleStars = 600;
        _player.State.Challenges.Lines[ChallengesCategory.CAMPAIGN] = new() { Part = 6, Quests = [new(), new() { Counter = 180 }] };
        Do("win", 0);
        Assert.Equal(240, _player.State.Challenges.Lines[ChallengesCategory.CAMPAIGN].Quests[1].Counter);
    }

    [Fact]
    public void Each_part_asks_for_more()
    {
        var config = _player.Request().Config;
        Assert.All(config.ChallengesConfig.Values, parts =>
        {
            Assert.Equal((6, 7), (parts.Count, parts[0].QuestIds.Length));
            Assert.All(parts.Zip(parts.Skip(1)), step => Assert.All(step.First.QuestIds.Zip(step.Second.QuestIds), quest =>
                Assert.True(config.QuestsConfig[quest.First].Target < config.QuestsConfig[quest.Second].Target)));
        });
    }
}
