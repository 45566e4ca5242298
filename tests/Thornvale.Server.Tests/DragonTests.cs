using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Rules;
using Thornvale.Server.Players;
using Thornvale.Server.Routes;

namespace Thornvale.Server.Tests;

public class DragonTests
{
    [Fact]
    public async Task A_dragon_grows_level_by_level_and_pays_for_each()
    {
        await using var player = new TestPlayer();
        var dragon = player.State.DragonCollection.AllItems[0];
        var items = player.Request().Change(s => s.GameItems);
        DragonLevelUpMessage.Response Feed(int id, int level) =>
            player.Ask<DragonLevelUpMessage.Response>("dragon/LevelUp", new DragonLevelUpMessage.Request { DragonId = id, DesiredLevel = level })!;

        Assert.Throws<RequestRefused>(() => Feed(dragon.Id, 2)); // nothing to eat
        foreach (var (item, amount) in player.State.DragonCollection.AllItems
            .SelectMany(_ => player.Request().Config.DragonsConfig.GetConfig(dragon.DragonConfigId)!.CostOfLevelUpTo(2)))
            items.Add(item, amount);
        var coins = items.GetAmount("coin");
        Assert.Throws<RequestRefused>(() => Feed(dragon.Id, 3));
        Assert.Throws<RequestRefused>(() => Feed(99, 2));

        var fed = Feed(dragon.Id, 2);
        Assert.Equal((1, 2, 2), (fed.OldDragon!.Level, fed.Dragon!.Level, dragon.Level));
        Assert.Equal((coins - 200, 0), (items.GetAmount("coin"), items.GetAmount("fruit_1")));
    }

    [Fact]
    public async Task Heroes_go_on_missions_and_are_paid_when_they_are_back()
    {
        await using var player = new TestPlayer();
        player.Request().Change(s => s.OnBoardProgress).UnlockedContents.Add(ContentType.DRAGONS);
        player.Request();
        var (tavern, items, heroes) = (player.State.DragonsTavern, player.State.GameItems, player.State.HeroCollection);
        int[] team = [.. heroes.AllItems.Take(3).Select(hero => hero.Id)];
        bool Start(string id, params List<int> heroesIds) =>
            player.Ask<StartDragonsTavernMissionMessage.Response>("dragonsTavern/StartMission",
                new StartDragonsTavernMissionMessage.Request { Id = id, HeroesIds = heroesIds })!.StartSucceed;
        FinishDragonsTavernMissionsMessage.Response Finish(params List<string> ids) =>
            player.Ask<FinishDragonsTavernMissionsMessage.Response>("dragonsTavern/FinishMissions", new FinishDragonsTavernMissionsMessage.Request { Ids = ids })!;
        void SpeedUp(string id) => player.Ask<object>("dragonsTavern/SpeedUpMission", new SpeedUpDragonsTavernMissionMessage.Request { Id = id });
        void Reroll(string id) => player.Ask<object>("dragonsTavern/RerollMission", new RerollTavernMissionMessage.Request { Id = id });

        Assert.Equal((3, TavernRules.FirstMission), (tavern.Missions.Count, tavern.Missions[0].Id));
        Assert.Throws<RequestRefused>(() => Reroll(TavernRules.FirstMission));
        Assert.Throws<RequestRefused>(() => Start(TavernRules.FirstMission, team[0], team[0], team[1]));
        Assert.Throws<RequestRefused>(() => Start(TavernRules.FirstMission, team[0], team[1]));
        Assert.False(Start("a_mission_of_yesterday", [.. team]));
        Assert.True(Start(TavernRules.FirstMission, [.. team]));
        Assert.All(team, id => Assert.Contains(CapturingFeature.TAVERN_MISSION, heroes.GetItem(id)!.LockedBy));
        Assert.Throws<RequestRefused>(() => Finish(TavernRules.FirstMission));
        player.Time.Pass(TimeSpan.FromSeconds(10));
        player.Request().RemoveItem(s => s.HeroCollection, team[2]); // fed to somebody meanwhile
        Assert.Equal([("fruit_1", 5)], Finish(TavernRules.FirstMission).Prizes.Select(prize => (prize.Name, prize.Amount)));
        Assert.Empty(heroes.GetItem(team[0])!.LockedBy);
        Assert.Equal((3, 1, 5), (tavern.Missions.Count, tavern.CompletedMissionsCount, items.GetAmount("fruit_1")));
        Assert.True(player.State.OnBoardProgress.IsCompleted(ContentType.TAVERN));

        // gems make horses fast, and bring other stories
        items.Add("gold", 1000);
        var (gems, offer) = (items.GetAmount("gold"), tavern.Missions[1].Id);
        Reroll(offer);
        Assert.DoesNotContain(tavern.Missions, mission => mission.Id == offer);
        Assert.Equal(gems - 10, items.GetAmount("gold"));
        var next = tavern.Missions[1];
        Assert.True(Start(next.Id, team[0], team[1]));
        var hours = (next.EndTimestamp - next.StartTimestamp) / 3600;
        SpeedUp(next.Id);
        Assert.Equal((gems - 10 - 10 * hours, 60 * hours), (items.GetAmount("gold"), tavern.SkippedMinutes));
        Assert.Throws<RequestRefused>(() => player.Ask<object>("dragonsTavern/AbortMission", new AbortDragonsTavernMissionMessage.Request { Id = next.Id }));
        tavern.CompletedMissionsCount = 4;
        Assert.True(Finish(next.Id).NewLevelReached);
        Assert.Equal((2, 0), (tavern.AdventureLevel, tavern.CompletedMissionsCount));

        // whoever is on his way does not mind the new day
        var (long1, others) = (tavern.Missions[0].Id, tavern.Missions.Skip(1).ToArray());
        Assert.True(Start(long1, [.. heroes.AllItems.Take(player.Request().Config.DragonsTavernMissionsConfig.GetConfig(long1)!.RequiredHeroesCount).Select(hero => hero.Id)]));
        player.Time.Pass(TimeSpan.FromDays(1));
        player.Request();
        Assert.Equal((long1, 3, 0), (tavern.Missions[0].Id, tavern.Missions.Count, tavern.SkippedMinutes));
        Assert.DoesNotContain(tavern.Missions, others.Contains);
    }

    [Fact]
    public async Task The_pass_brings_another_guest_and_goes_with_him()
    {
        await using var player = new TestPlayer();
        player.Request().Change(s => s.OnBoardProgress).UnlockedContents.Add(ContentType.DRAGONS);
        player.Request();
        var (tavern, items) = (player.State.DragonsTavern, player.State.GameItems);
        player.Get<Prizes>().Give(player.Request(), [new RewardItem { Name = TavernRules.Pass, Amount = 1 }]);
        Assert.Equal((true, 4, 2), (tavern.PassActive, tavern.Missions.Count, tavern.FreeRerollsLeftCount));

        var gems = items.GetAmount("gold");
        player.Ask<object>("dragonsTavern/RerollMission", new RerollTavernMissionMessage.Request { Id = tavern.Missions[1].Id });
        Assert.Equal((gems, 1), (items.GetAmount("gold"), tavern.FreeRerollsLeftCount));
        player.Time.Pass(TimeSpan.FromDays(7));
        player.Request();
        Assert.Equal((false, 3, 0), (tavern.PassActive, tavern.Missions.Count, tavern.FreeRerollsLeftCount));
    }
}
