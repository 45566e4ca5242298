using Thornvale.Arena.Training;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Arena;

namespace Thornvale.Arena.Tests.Training;

public sealed class TrainingTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    Gamestate State => _game.App.Get<Gamestate>();

    ArenaSelectorPanel Selector => Assert.IsType<ArenaSelectorPanel>(_game.App.Get<RootSceneHelper>().GetActivePanel());

    int CountCards() => _game.Root.GetAllInChildren<GridCollectionHeroCard>(includeInactive: true).Count;

    [Fact]
    public void A_player_leaves_a_hero_in_the_yard_and_takes_his_new_level()
    {
        _game.OnServer(player =>
        {
            var progress = player.Change(s => s.OnBoardProgress);
            if (!progress.IsUnlocked(ContentType.ARENA)) progress.UnlockedContents.Add(ContentType.ARENA);
            progress.SetTmpProgress(ContentType.ARENA, OnBoardProgress.COMPLETE);
            player.Change(s => s.GameItems).Add("coin", 20_000);
        });
        _game.HearNews();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoToFeature(ApplicationFeatures.ARENA).Forget());
        _game.Until(() => _game.App.Get<NavigationManager>() is { InTransition: false, CurrentElementName: ApplicationFeatures.ARENA });
        _game.Run(1);
        _game.Click("Choose a hero");
        _game.Run(1);
        var selector = Selector;
        var (choice, cards) = (selector.List.FilteredHeroes[0], CountCards());
        _game.Do(() => selector.HeroCardSelected(choice));
        _game.Click("Go and train!");
        _game.Until(() => State.Arena.ArenaSlots[0].TrainingInProgress);
        _game.Run(1);
        Assert.Contains("Change hero", _game.Texts());

        _game.Run(State.Arena.ArenaSlots[0].EndTimestamp - _game.App.Get<IServerClock>().CurrentServerTime + 2);
        var level = State.HeroCollection.GetItem(choice.Hero.Id)!.Level;
        _game.Click("Level up");
        _game.Click("Home"); // too late to change his mind
        _game.Until(() => State.HeroCollection.GetItem(choice.Hero.Id)!.Level == level + 1);
        _game.Run(1);
        Assert.True(State.Arena.ArenaSlots[0].TrainingInProgress);

        _game.Click("Change hero");
        _game.Run(1);
        selector = Selector;
        Assert.Equal(cards, CountCards()); // those of the last choice are used again
        Assert.Equal(choice.Hero.Id, selector.CurrentHeroId);

        // Whoever goes shopping while he chooses finds his choice as he has left it, then the yards, and from there home.
        var other = selector.List.FilteredHeroes.First(listed => listed.Locks.Count == 0 && listed.Hero.Id != choice.Hero.Id).Hero.Id;
        _game.Do(() => selector.HeroCardSelected(selector.List.FilteredHeroes.First(listed => listed.Hero.Id == other)));
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenShop(ShopSceneParameters.Mode.DEFAULT));
        _game.Until(() => _game.App.Get<NavigationManager>() is { InTransition: false, CurrentElementName: ApplicationFeatures.SHOP });
        GoBackTo(ApplicationFeatures.ARENA);
        Assert.Equal((selector, other), (Selector, selector.CurrentHeroId));
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.Run(.3);
        _game.Click("Change hero"); // at once: the choice before is over
        _game.Run(1);
        Assert.NotSame(selector, Selector);
        GoBackTo(ApplicationFeatures.ARENA);
        Assert.Contains("Change hero", _game.Texts());
        GoBackTo(ApplicationFeatures.LOBBY);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenArena());
        _game.Until(() => _game.Texts().Contains("Change hero"));
        for (var frame = 0; frame < 60 && _game.App.Get<RootSceneHelper>().GetActivePanel() is not ArenaSelectorPanel; frame++)
        {
            _game.Click("Change hero"); // as soon as the curtain lets him
            _game.Run(.02);
        }
        GoBackTo(ApplicationFeatures.ARENA);

        _game.Click("Open");
        _game.Run(1);
        _game.Click("Open it");
        _game.Until(() => State.Arena.ArenaSlots[1].Unlocked);

        var second = State.HeroCollection.AllItems.First(hero => hero.LockedBy.Length == 0);
        var levels = Levels();
        _game.Do(() => _game.App.Get<ArenaService>().AssignHeroToSlot(second.Id, slotId: 1).Forget());
        _game.Until(() => State.Arena.ArenaSlots[1].TrainingInProgress);
        _game.Run(State.Arena.ArenaSlots.Max(slot => slot.EndTimestamp) - _game.App.Get<IServerClock>().CurrentServerTime + 2);
        _game.Click("Level up all");
        _game.Until(() => Levels().Zip(levels).All(level => level.First > level.Second));
        _game.Click("All come home");
        _game.Until(() => !State.Arena.ArenaSlots.Exists(slot => slot.TrainingInProgress));
        int[] Levels() => [State.HeroCollection.GetItem(choice.Hero.Id)!.Level, State.HeroCollection.GetItem(second.Id)!.Level];
    }

    void GoBackTo(string feature)
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.Until(() => _game.App.Get<NavigationManager>() is { InTransition: false } navigation && navigation.CurrentElementName == feature);
        _game.Run(1);
    }
}
