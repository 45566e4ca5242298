using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;
using Thornvale.Server.Quests;
using Thornvale.Server.Routes;

namespace Thornvale.Server.Tests;

/// <summary>The server schedules the lessons of the first hour, and each of them brings what the next one needs.</summary>
public sealed class FirstHourTests : IDisposable
{
    readonly TestPlayer _player = new(lessons: true);

    public void Dispose() => _player.Dispose();

    Gamestate State => _player.State;
    string? Lesson => State.ScheduledOnboarding.FirstOrDefault();
    Team Team => Assert.Single(State.Teams);
    Creature Hero(string id) => State.HeroCollection.AllItems.Single(hero => hero.CreatureConfigId == id);
    void Ask(string route, object request) => _player.Ask<object>(route, request);

    void Fight(BattleStatus result)
    {
        var request = _player.Request();
        request.Did("finish_battle", to: new FoughtBattle(new(), BattleType.HEX_MAP, result));
        _player.Get<Transactions>().Count(request);
    }

    [Theory]
    [InlineData("cestus", "moss-maiden", "drizzle", "ramsa", "exp_red_small")]
    [InlineData("tengri", "wadi", "ramsa", "koa", "exp_green_small")]
    [InlineData("captain-brine", "moss-maiden", "ramsa", "drizzle", "exp_blue_small")]
    public void Each_lesson_brings_what_the_next_one_needs(string first, string healer, string friend, string teacher, string book)
    {
        Assert.Empty(State.HeroCollection.AllItems);
        Ask("battle/FinishTutorial", new FinishTutorialBattleMessage.Request());
        Assert.Equal("select_hero", Lesson);
        Assert.Throws<RequestRefused>(() => Ask("tutorial/SelectStartingHero", new SelectStartingHeroMessage.Request { SelectedHero = "solenne" }));
        Ask("tutorial/SelectStartingHero", new SelectStartingHeroMessage.Request { SelectedHero = first });
        Assert.Throws<RequestRefused>(() => Ask("tutorial/SelectStartingHero", new SelectStartingHeroMessage.Request { SelectedHero = first }));
        Assert.Equal(first, State.GameProperties.SelectedFirstHero);
        Assert.Equal((Hero(first).Id, "emberwing"), (Team.Heroes[0], State.DragonCollection.GetItem(Team.DragonId)?.DragonConfigId));

        Fight(BattleStatus.LOSS);
        Assert.Equal("battle_1", Lesson);
        Fight(BattleStatus.WON);
        Ask("scroll/Open", new OpenScrollsMessage.Request { ScrollId = "scroll_bronze", Amount = 1 });
        var gear = State.GearCollection.AllItems;
        Assert.Equal([("life", CreatureRarity.RARE, 2), ("life", CreatureRarity.RARE, 2)], gear.Select(piece => (piece.Set, piece.Rarity, piece.Stars)));
        foreach (var piece in gear)
        {
            Assert.Equal("gear_equip", Lesson);
            Ask("gear/Equip", new GearEquipMessage.Request { HeroId = Hero(first).Id, Gear = new() { [piece.SlotType] = piece.Id } });
        }
        Ask("gear/Upgrade", new GearUpgradeMessage.Request { Id = gear[0].Id });
        Fight(BattleStatus.WON);
        Ask("scroll/Open", new OpenScrollsMessage.Request { ScrollId = "scroll_silver", Amount = 1 });
        Assert.Equal([first, healer, friend, "kaito", teacher], Team.Heroes.Select(id => State.HeroCollection.GetItem(id)!.CreatureConfigId));

        var lesson = new CreatureUpgradeMessage.Request { Id = Hero(first).Id, Creatures = [Hero(teacher).Id], Items = [new() { Name = book, Amount = 1 }], PredictOnly = true };
        Ask("creature/Upgrade", lesson);
        Assert.Equal("hero_level_up", Lesson);
        lesson.PredictOnly = false;
        Ask("creature/Upgrade", lesson);

        Assert.Equal("lobby_features", Lesson);
        Assert.Empty(State.Calendars.Calendars); // they would only wait in his way
        var end = _player.Ask<FinishScheduledOnboardingMessage.Response>("tutorial/FinishScheduledOnboarding", new FinishScheduledOnboardingMessage.Request())!;
        Assert.Null(Lesson);
        Assert.Equal(["scroll_bronze", "mana_potion"], end.Rewards.Select(gift => gift.Name)); // he shall see them
        Assert.Equal(("mana_potion", 10), (Team.Boosters[0], State.GameItems.GetAmount("scroll_bronze")));
    }

    [Fact]
    public void Who_can_be_taught_nothing_lacks_nothing()
    {
        Ask("tutorial/FinishScheduledOnboarding", new FinishScheduledOnboardingMessage.Request());
        Assert.Equal("battle_tutorial", Lesson);
        while (Lesson != null) Ask("tutorial/FinishScheduledOnboarding", new FinishScheduledOnboardingMessage.Request { Skipped = true });
        Assert.Equal(["cestus", "moss-maiden", "ramsa"], State.HeroCollection.AllItems.Select(hero => hero.CreatureConfigId));
        Assert.Equal((3, 11, 1), (Team.GetNonEmptyHeroesIds().Length, State.GameItems.GetAmount("scroll_bronze"), State.GameItems.GetAmount("scroll_silver")));
    }
}
