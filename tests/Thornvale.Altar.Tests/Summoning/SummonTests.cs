using System.Numerics;
using Thornvale.Altar.Summoning;
using Thornvale.Altar.Summoning.Choice;
using Thornvale.Altar.Summoning.Opening;
using Thornvale.Client.Contracts.Altar;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Core.Net;

namespace Thornvale.Altar.Tests.Summoning;

public sealed class SummonTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_new_player_opens_ten_scrolls_buys_one_and_goes_back()
    {
        _game.OpenAltar();
        _game.Click("Bronze Scroll");
        _game.Run(1);
        Assert.Contains("You have 10", _game.Texts());
        _game.Summon("Summon 10");
        Assert.Equal(10, _game.Shown<SummonCard>().Count());
        Assert.Equal((10, 0, 15), (_game.Summon().Heroes.Count, _game.Owned("scroll_bronze"), _game.App.Get<Gamestate>().HeroCollection.Keys.Length));
        foreach (var card in _game.Shown<SummonCard>().ToArray()) // wherever they are clicked
        {
            _game.ClickAt(card.Rect.ToWorld(card.Rect.Local.Center + new Vector2(0, -100)));
            _game.Until(() => _game.Windows.TopModel is CreatureWindow);
            _game.Do(() => _game.Windows.Clear().Forget());
            _game.Run(1);
        }

        _game.Click("Buy and summon");
        _game.Run(1);
        var last = _game.Shown<SummonCard>().First().Rect;
        _game.Lag = 1.5;
        _game.Game.Input.Click(_game.Shown<Text>().Last(text => text.PlainValue == "Buy and summon").Object);
        _game.Until(() => _game.Summon().Stage == OpenScrollStage.SENDING_REQUEST);
        _game.ClickAt(last.ToWorld(last.Local.Center));
        _game.Run(.5);
        Assert.Null(_game.Windows.TopModel); // those who leave can't be asked any more
        Assert.Equal(1, _game.Shown<PrefabFromBundle>().Single(part => part.Object.Name == "scroll").Object.Parent!.Get<CanvasGroup>()!.Alpha); // the next one waits
        _game.Lag = 0;
        _game.Until(() => _game.Summon().Heroes.Count == 1 && _game.Summon().IsIdle);
        Assert.Equal(4500, _game.Owned("coin"));
        Assert.Contains(_game.App.Get<Gamestate>().HeroCollection.AllItems.Last().CreatureConfigId, _game.Summon().Heroes[0].CreatureConfigId);

        _game.Click("Back");
        _game.Run(1);
        Assert.Contains("Golden Scroll", _game.Texts());
        Assert.False(_game.App.Get<NotificationSideBar>().SuppressNotifications); // what has waited may come
        _game.Click("Back");
        _game.Run(2);
        Assert.Contains("Campaign", _game.Texts());
    }

    [Fact]
    public void Who_is_in_a_hurry_taps_until_all_are_there_and_opens_nobody()
    {
        _game.OpenAltar();
        _game.Click("Bronze Scroll");
        _game.Run(1);
        _game.Click("Summon 10");
        _game.Run(.3);
        void Tap() => _game.Do(() => _game.Game.Input.Click(_game.Shown<SummonStage>().Single().Object.GetAllInChildren<SummonCard>().ElementAt(3).Object));
        for (var taps = 0; taps < 10; taps++)
        {
            Tap();
            _game.Run(.2);
        }
        Assert.Null(_game.Windows.TopModel);
        _game.Run(1);
        Assert.Equal(OpenScrollStage.RESULTS, _game.Summon().Stage); // alone they take five seconds
        Assert.True(_game.App.Get<NotificationSideBar>().SuppressNotifications); // no banner covers them
        Tap();
        _game.Run(1);
        Assert.NotNull(_game.Windows.TopModel);
    }

    [Fact]
    public void A_refused_summon_tells_why_and_leaves_a_way_on()
    {
        _game.OpenAltar();
        _game.Click("Bronze Scroll");
        _game.Run(1);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHeroes());
        _game.Until(() => _game.App.Get<NavigationManager>() is { InTransition: false, CurrentElementName: ApplicationFeatures.HEROES });
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.Until(() => _game.Texts().Contains("You have 10") && !_game.App.Get<NavigationManager>().InTransition); // back where the scroll lies
        _game.OnServer(player => player.Change(s => s.GameItems).Add("scroll_bronze", -10));
        _game.Click("Summon");
        _game.Run(1);
        Assert.NotNull(_game.Windows.TopModel);
        Assert.Equal(OpenScrollStage.NONE, _game.Summon().Stage);
        Assert.True(_game.App.Get<ApplicationNavigation>().GoBackEnabled);
    }

    void SummonWithoutPlaces()
    {
        _game.OpenAltar();
        _game.Click("Bronze Scroll");
        _game.Run(1);
        var heroes = _game.App.Get<Gamestate>().HeroCollection;
        heroes.StorageCapacity[0] = heroes.Keys.Length;
        _game.Click("Summon");
        _game.Run(1);
    }

    [Fact]
    public void Who_looks_for_more_places_and_buys_none_summons_nobody()
    {
        SummonWithoutPlaces();
        _game.Click("Don't tell me again");
        _game.Click("More places");
        _game.Run(1);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().HardwareGoBack());
        _game.Run(2);
        Assert.Null(_game.Windows.TopModel);
        Assert.Equal((OpenScrollStage.NONE, 10), (_game.Summon().Stage, _game.Owned("scroll_bronze")));
    }

    [Fact]
    public void Who_buys_more_places_meets_the_hero_whom_he_has_called_to_them()
    {
        SummonWithoutPlaces();
        _game.Click("More places");
        _game.Run(1);
        _game.Click("20");
        _game.Until(() => _game.App.Get<KivConnection>().Busy);
        _game.Click("Back"); // too late
        _game.Until(() => _game.Summon().Stage == OpenScrollStage.RESULTS);
    }

    [Fact]
    public void A_lesson_whose_scroll_does_not_open_lets_the_player_go()
    {
        _game.OnServer(player =>
        {
            player.State.ScheduledOnboarding = ["open_bronze_scroll"];
            player.Change(nameof(Gamestate.ScheduledOnboarding));
        });
        _game.Do(() => _game.App.Get<GetGamestateMessage>().Send(_ => { }));
        _game.Run(1);
        _game.OpenAltar();
        _game.Click("Bronze Scroll");
        _game.Run(1);
        Assert.True(_game.App.Get<ITutorialManager>().IsActive);
        _game.OnServer(player => player.Change(s => s.GameItems).Add("scroll_bronze", -10));
        _game.Click("Summon");
        _game.Run(1);
        Assert.NotNull(_game.Windows.TopModel); // why
        Assert.False(_game.App.Get<ITutorialManager>().IsActive);
        Assert.Empty(_game.App.Get<Gamestate>().ScheduledOnboarding);
    }

    [Fact]
    public void A_blessed_player_chooses_also_when_he_comes_back_later()
    {
        _game.OnServer(player =>
        {
            player.Change(s => s.GameItems).Add("scroll_diamond", 1);
            player.Change(s => s.GameItems).Add("legend_blessing", 1);
        });
        _game.Game.Loop.Run(() => _game.Summon().Open("scroll_diamond", 1));
        Assert.Equal(OpenScrollStage.SELECTION_REQUIRED, _game.Summon().Stage);

        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenAltar());
        _game.Until(() => _game.Shown<SelectionHeroPresenter>().Count() == 2);
        _game.Run(1);
        _game.Click("Stay with me"); // nobody is chosen yet
        _game.Run(1);
        Assert.Equal(OpenScrollStage.SELECTION_REQUIRED, _game.Summon().Stage);
        var chosen = _game.Summon().Heroes[1].CreatureConfigId;
        _game.Do(() => _game.Shown<SelectionHeroPresenter>().Last().Object.Get<Button>()!.Click());
        _game.Click("Stay with me");
        _game.Game.Input.Click(_game.Shown<SelectionHeroPresenter>().First().Object); // too late
        Assert.Equal(1, _game.App.Get<HeroSummonSelectionPanel>().SelectedHero);
        _game.Until(() => _game.Summon().IsIdle);
        _game.Run(.5);
        Assert.Equal((OpenScrollStage.RESULTS, chosen), (_game.Summon().Stage, Assert.Single(_game.Summon().Heroes).CreatureConfigId));
        Assert.Single(_game.App.Get<Gamestate>().HeroCollection.GetCreaturesByConfigId(chosen));
        _game.Click("Back");
        _game.Run(1);
        Assert.Contains("Golden Scroll", _game.Texts());
    }

    [Fact]
    public void Ten_candles_call_a_guest_of_the_season()
    {
        int before = _game.App.Get<Gamestate>().HeroCollection.Keys.Length;
        _game.OpenAltar(new() { TabId = AltarPageIndex.SPECIAL_GACHA }, "OK");
        _game.Click("OK"); // who they are
        _game.Run(1);
        _game.Summon("Invite");
        Assert.Equal((0, before + 1), (_game.Owned("special_summon_material"), _game.App.Get<Gamestate>().HeroCollection.Keys.Length));
        _game.Game.Input.Click(_game.Shown<WebContentPresenter>().Single().Object);
        _game.Run(1);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.Run(1);
        Assert.Equal(OpenScrollStage.RESULTS, _game.Summon().Stage); // he still stands there
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHeroes());
        _game.Until(() => _game.App.Get<NavigationManager>() is { InTransition: false, CurrentElementName: ApplicationFeatures.HEROES });
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.Until(() => _game.Texts().Contains("Invite") && !_game.App.Get<NavigationManager>().InTransition); // back where the guests are
        _game.Click("Back");
        _game.Run(1);
        Assert.Contains("Bronze Scroll", _game.Texts());
    }

    [Fact]
    public void A_wish_is_paid_and_can_be_taken_back()
    {
        _game.Give("gold", 900);
        _game.OpenAltar();
        _game.Click("Choose");
        _game.Run(1);
        _game.Do(() => _game.Game.Input.Click(_game.Shown<HeroGridIcon>().First().Object));
        _game.Click("Wish");
        _game.Until(() => _game.Texts().Contains("Change"));
        Assert.Equal(600, _game.Owned("gold"));

        _game.Click("Change");
        _game.Run(1);
        _game.Do(() => _game.Game.Input.Click(_game.Shown<SignButton>().Single(button => button.Object.Name == "remove").Object));
        _game.Run(1);
        _game.Click("No more");
        _game.Run(1);
        Assert.Empty(_game.App.Get<Gamestate>().Wishlist.SelectedHeroes);
    }
}
