using Thornvale.Arena.Dragons;
using Thornvale.Client.Contracts.Dragons;
using Thornvale.Client.Services.Dragons;

namespace Thornvale.Arena.Tests.Dragons;

public sealed class DragonsTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    Gamestate State => _game.App.Get<Gamestate>();

    void Arrive(DragonsFeatureParameters.Tab tab, params (string Item, int Amount)[] items)
    {
        _game.OnServer(player =>
        {
            var progress = player.Change(s => s.OnBoardProgress);
            if (!progress.IsUnlocked(ContentType.DRAGONS)) progress.UnlockedContents.Add(ContentType.DRAGONS);
            foreach (var (item, amount) in items) player.Change(s => s.GameItems).Add(item, amount);
        });
        _game.HearNews();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoToFeature(ApplicationFeatures.DRAGONS, new DragonsFeatureParameters { OpenTab = tab }).Forget());
        _game.Until(() => _game.App.Get<NavigationManager>() is { InTransition: false, CurrentElementName: ApplicationFeatures.DRAGONS });
        _game.Run(1);
    }

    [Fact]
    public void A_hungry_dragon_is_fed_and_grows()
    {
        Arrive(DragonsFeatureParameters.Tab.DRAGONS, ("fruit_1", 5), ("meat_1", 6));
        Assert.Contains("Mossback", _game.Texts()); // sleeps until his region is won
        _game.Click("Emberwing");
        _game.Run(1);
        Assert.Contains("5/5", _game.Texts());

        _game.Click("Feed");
        _game.Until(() => State.DragonCollection.AllItems[0].Level == 2);
        _game.Until(() => _game.Windows.TopModel is DragonLeveledUpWindow);
        _game.Run(3);
        _game.Click("Good dragon!");
        _game.Run(1);
        Assert.Contains("6/6", _game.Texts());

        // whoever has gone hears no more of it
        _game.Click("Feed");
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.Until(() => State.DragonCollection.AllItems[0].Level == 3);
        _game.Run(3);
        Assert.Null(_game.Windows.TopModel);
        Assert.Equal(3, _game.App.Get<DragonsService>().GetOwnedDragon("emberwing").Level);
        Assert.Contains("Rimescale", _game.Texts());

        // nor has he to wait before he looks at the next one
        _game.Click("Emberwing");
        _game.Run(1);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.Run(.2);
        _game.Click("Emberwing");
        _game.Run(1);
        Assert.Contains("Feed", _game.Texts());
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.Run(1);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.Run(2);
        Assert.Equal(ApplicationFeatures.LOBBY, _game.App.Get<NavigationManager>().CurrentElementName);
    }

    [Fact]
    public void Heroes_earn_the_first_dinner_in_the_tavern()
    {
        _game.OnServer(player => player.Change(s => s.GameProperties).SetString("selectedFirstHero", "tengri")); // a newcomer, whose scrolls wait, too
        Arrive(DragonsFeatureParameters.Tab.TAVERN, ("gold", 100));
        _game.Click("Choose team"); // the first guest is in a hurry
        _game.Run(1);
        _game.Click("Off you go!");
        Assert.Contains("3 heroes are still needed.", _game.Texts());
        _game.Click("Who fits?");
        _game.Run(1);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenArena());
        _game.Run(2);
        Assert.DoesNotContain("Off you go!", _game.Texts());
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.Run(2);
        _game.Click("Off you go!"); // those whom the player had chosen before he went to look at the yards
        _game.Until(() => State.DragonsTavern.Missions.Exists(mission => mission.Active));
        _game.Until(() => _game.Texts().Contains("Call back"));
        Assert.Equal(3, State.HeroCollection.AllItems.Count(hero => hero.LockedBy.Contains(CapturingFeature.TAVERN_MISSION)));

        // a question about heroes who come home meanwhile goes by itself
        _game.Click("Call back");
        _game.Run(1);
        Assert.NotNull(_game.Windows.TopModel);
        _game.Run(12);
        Assert.Null(_game.Windows.TopModel);
        Assert.True(_game.App.Get<BottomBar>().GetButtonState(BottomBar.Button.DRAGONS_TAVERN)!.Notification);
        _game.Click("Take");
        _game.Until(() => State.GameItems.GetAmount("fruit_1") == 5);
        _game.Run(1);
        Assert.Contains("1/5", _game.Texts());

        // gems bring another story to the same place
        var (offers, gems) = (State.DragonsTavern.Missions.Select(mission => mission.Id).ToArray(), State.GameItems.GetAmount("gold"));
        _game.Click("Swap");
        _game.Run(1);
        _game.Click("Next one!");
        _game.Until(() => State.GameItems.GetAmount("gold") == gems - 10);
        Assert.Equal(2, State.DragonsTavern.Missions.Count(mission => offers.Contains(mission.Id)));
    }

    [Fact]
    public void The_pass_is_sold_where_its_prizes_wait()
    {
        _game.OnServer(player =>
        {
            player.Change(s => s.Commander).Level = 6;
            player.Change(s => s.OnBoardProgress).UnlockedContents.Add(ContentType.DRAGONS);
        });
        for (var day = 0; day < 28 && _game.App.Get<DragonsTavernService>().TavernPassPromotion == null; day += 7)
        {
            for (var night = 0; night < 7; night++) _game.Game.Loop.Run(() => _game.Server.GoToTomorrow());
            _game.HearNews();
        }
        Arrive(DragonsFeatureParameters.Tab.TAVERN);
        _game.Do(() => _game.Windows.Clear().Forget()); // the news of four weeks
        _game.Run(1);
        _game.Click("Choose team");
        _game.Run(1);
        _game.Click("Who fits?");
        _game.Run(1);
        _game.Click("Off you go!");
        _game.Run(15);
        _game.Click("Take"); // newcomers get their first prize without any offer
        _game.Until(() => State.GameItems.GetAmount("fruit_1") == 5);
        _game.Run(4);
        Assert.Contains("The tavern pass brings another mission", _game.Texts());
        _game.Click("Tavern pass");
        _game.Run(3);
        _game.Click("€2.99");
        _game.Run(1);
        _game.Click("Take it"); // nobody pays in a test
        _game.Until(() => State.DragonsTavern.PassActive);
        _game.Run(2);
        Assert.Equal(4, State.DragonsTavern.Missions.Count);
        Assert.Contains("Swap 2/2", _game.Texts());
        Assert.IsType<LockedTavernMission>(_game.App.Get<TavernMissionsList>().Missions[^1]); // the new one stands before what is still closed

        // Who was promised an exchange for nothing hears the price when the pass ends before he agrees.
        _game.OnServer(player => player.Change(s => s.DragonsTavern).PassExpireTimestamp = player.Now + 5);
        _game.HearNews();
        var gems = State.GameItems.GetAmount("gold");
        _game.Click("Swap 2/2");
        _game.Until(() => !State.DragonsTavern.PassActive);
        _game.Click("Next one!");
        _game.Run(1);
        Assert.Equal(10, Assert.IsType<ConfirmWindow2>(_game.Windows.TopModel).Option2!.Price);
        Assert.Equal(gems, State.GameItems.GetAmount("gold"));
    }
}
