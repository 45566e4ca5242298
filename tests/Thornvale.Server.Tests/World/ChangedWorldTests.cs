using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;
using Thornvale.Server.Pvp;
using Thornvale.Server.War;
using Thornvale.Server.World;

namespace Thornvale.Server.Tests.World;

/// <summary>Somebody edits the world's files while people live in it.</summary>
public sealed class ChangedWorldTests
{
    [Fact]
    public async Task Players_come_in_whatever_is_gone_or_new()
    {
        var old = SampleWorld.Load().Content;
        var world = new GameWorld(old with { Markets = old.Markets.Where(market => market.Key != Markets.EVENT_MARKET).ToDictionary() });
        await using var player = new TestPlayer(world);
        player.Ask<object>("arenaPvp/SignUp", new ArenaPvpSignUpMessage.Request()); // from then on others try his defence
        var hero = player.State.HeroCollection.AllItems.First();
        Assert.Contains(hero.Id, PvpTeams.DefenceOf(player.State).Heroes);
        var power = hero.Power;
        Assert.True(power > 0);

        var content = SampleWorld.Load().Content;
        content.Config.CreaturesConfig.Creatures.RemoveAll(creature => creature.CreatureConfigId == hero.CreatureConfigId);
        world.Replace(content);
        player.Request();
        player.Time.Pass(TimeSpan.FromDays(1));
        player.Request();
        Assert.Equal(power, player.State.HeroCollection.GetItem(hero.Id)!.Power);
        Assert.NotEmpty(player.State.Markets.GetItem(Markets.EVENT_MARKET)!.Slots);
    }

    [Fact]
    public async Task A_fault_in_the_world_costs_a_player_one_request()
    {
        var world = new GameWorld(SampleWorld.Load().Content);
        await using var player = new TestPlayer(world);
        var other = (await player.Get<Accounts>().SignIn("there")).PlayerId;
        world.Replace(SampleWorld.Load().Content with { Markets = null! });
        await Assert.ThrowsAsync<NullReferenceException>(() => player.Get<Transactions>().Act(other, _ => { }));
        await player.Get<Transactions>().Act(other, _ => { });
    }

    [Fact]
    public async Task A_won_war_pays_also_whoever_has_all_its_trophies()
    {
        var content = SampleWorld.Load().Content;
        content.Economy.War.Trophies.Clear();
        await using var player = new TestPlayer(new(content));
        Assert.NotEmpty(player.Get<WarPrizes>().GuildChest(player.Request(), isWon: true, isTreasure: false, league: 0));
    }
}
