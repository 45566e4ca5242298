using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;
using Thornvale.Server.Pvp;
using Thornvale.Server.Quests;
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
    public async Task Players_go_on_with_what_there_is()
    {
        var world = new GameWorld(SampleWorld.Load().Content);
        await using var player = new TestPlayer(world);
        player.Request().Change(s => s.OnBoardProgress).UnlockedContents.Add(ContentType.DRAGONS);
        var (state, config) = (player.Request().State, world.Config);

        var (story, hero) = (state.DragonsTavern.Missions[1], state.HeroCollection.AllItems[0]);
        config.DragonsTavernMissionsConfig.GetConfig(story.Id)!.RequiredHeroesCount = 1;
        Assert.True(player.Get<TavernKeeper>().Start(player.Request(), story.Id, [hero.Id]));
        config.DragonsTavernMissionsConfig.RemoveAll(mission => mission.Id == story.Id);

        var lines = state.Challenges.Lines;
        (lines[ChallengesCategory.HEROES].Part, lines[ChallengesCategory.GUILD].Part, lines[ChallengesCategory.GUILD].Finished) = (6, 5, true);
        lines[ChallengesCategory.ARENA].Quests[0].Claimed = true;
        config.ChallengesConfig[ChallengesCategory.HEROES].RemoveAt(5);
        var part = config.ChallengesConfig[ChallengesCategory.ARENA][0];
        part.QuestIds = [.. part.QuestIds, "path_1"];

        config.PathOfDestinyConfig.Remove("path_100");

        var running = state.EventsCollection.AllItems.Find(running => running.Data.Type == "marching_day")!;
        var step = running.SubEvents.Find(step => config.QuestsConfig[step.Id].Type == "finish_battle")!;
        step.CurrentPoints = step.MaxPoints;
        config.QuestsConfig[step.Id].Target += 10;

        var next = player.Request();
        Assert.Empty(hero.LockedBy);
        Assert.Equal(3, state.DragonsTavern.Missions.Count);
        Assert.DoesNotContain(story, state.DragonsTavern.Missions);
        Assert.Equal([(5, true), (6, false)], new[] { ChallengesCategory.HEROES, ChallengesCategory.GUILD }.Select(line => (lines[line].Part, lines[line].Finished)));
        Assert.Equal((8, 1), (lines[ChallengesCategory.ARENA].Quests.Count, lines[ChallengesCategory.ARENA].Quests.Count(quest => quest.Claimed)));
        Assert.Equal(99, state.PathOfDestiny.Quests!.Keys.Length);
        next.Did("finish_battle", to: new FoughtBattle(new(), BattleType.HEX_MAP, BattleStatus.WON));
        player.Get<Transactions>().Count(next);
        Assert.Equal(step.MaxPoints, step.CurrentPoints);
    }

    [Fact]
    public async Task A_fault_in_the_world_costs_a_player_one_request()
    {
        var world = new GameWorld(SampleWorld.Load().Content);
        await using var player = new TestPlayer(world);
        var other = (await player.Get<Accounts>().SignIn("there")).PlayerId;
        world.Replace(SampleWorld.Load().Content with { Markets = null! });
        await Assert.ThrowsAsync<NullReferenceException>(() => player.Get<Transactions>().Act(other, _ => { }));
        await player.Get<PlayerStore>().Leave(other); // his game connects anew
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
