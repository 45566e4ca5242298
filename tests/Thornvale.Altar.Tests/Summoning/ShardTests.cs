using Thornvale.Altar.Summoning;
using Thornvale.Altar.Summoning.Main;
using Thornvale.Altar.Summoning.Shards;
using Thornvale.Client.Contracts.Altar;
using Thornvale.Server.Players;

namespace Thornvale.Altar.Tests.Summoning;

public sealed class ShardTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    void Own(params (string Item, int Amount)[] shards)
    {
        foreach (var (item, amount) in shards)
        {
            _game.OnServer(player => _game.Server.Get<Prizes>().Give(player, [new ShardReward { Name = "hero_shard", RelatedGameItem = item, Amount = amount }]));
            _game.Run(2); // the last ones are known by their time
        }
        _game.HearNews();
    }

    [Fact]
    public void Who_can_come_stands_first_and_comes_when_his_pieces_are_put_together()
    {
        Own(("nyx", 3), ("brannoc", 3), ("kindle", 60), ("rook", 100), ("vulkana", 100));
        _game.OpenAltar(new() { TabId = AltarPageIndex.HERO_SHARDS }, "Vulkana");
        var tab = _game.App.Get<ShardsListTab>();
        Assert.Equal(["rook", "vulkana", "kindle", "brannoc", "nyx"], tab.ShardItems.Select(row => row.Hero.CreatureConfigId));
        Assert.Equal(tab.ShardItems.Select(row => row.CanBeSummoned), tab.ShardItems.Select(row => row.IsNew)); // a few pieces are no news

        _game.Game.Loop.Run(() => tab.ShardItems[2].Open());
        _game.Run(1);
        Assert.Contains("60/60", _game.Texts());
        AskAboutKindle(); // who still stands there without colour
        _game.Click("Put together");
        _game.Run(.5);
        _game.Do(() => _game.Game.Input.Click(_game.Shown<WebContentPresenter>().Single().Object)); // nobody leaves for the help while he comes
        _game.Until(() => _game.Summon().Stage == OpenScrollStage.RESULTS);
        _game.Run(.5);
        AskAboutKindle();
        Assert.Single(_game.App.Get<Gamestate>().HeroCollection.GetCreaturesByConfigId("kindle"));
        _game.Click("Back");
        _game.Run(1);
        Assert.Equal(["rook", "vulkana", "brannoc", "nyx"], tab.ShardItems.Select(row => row.Hero.CreatureConfigId));
        Assert.True(tab.HasNews); // he has looked at one only
    }

    [Fact]
    public void Pieces_call_from_the_altar_but_not_from_its_boost_which_is_for_scrolls()
    {
        _game.Do(() => _game.App.Get<InGameNotificationsService>().ClearNotification<LootboxNotificationDetails>());
        Own(("kindle", 60));
        bool Calls(BottomBar.Button button) => _game.App.Get<BottomBar>().GetButtonState(button)!.Notification;
        Assert.Equal((true, false), (Calls(BottomBar.Button.ALTAR), Calls(BottomBar.Button.ALTAR_BOOST)));
    }

    void AskAboutKindle()
    {
        _game.ClickAt(new(540, 1060));
        _game.Until(() => _game.Windows.TopModel is CreatureWindow);
        _game.Run(1);
        _game.Do(((CreatureWindow)_game.Windows.TopModel!).Close);
        _game.Run(1);
    }

    [Fact]
    public void A_link_leads_on_from_any_screen_of_the_altar()
    {
        Own(("kindle", 60));
        _game.OpenAltar(new() { TabId = AltarPageIndex.HERO_SHARDS }, "Kindle");
        _game.Game.Loop.Run(() => _game.App.Get<ShardsListTab>().ShardItems[0].Open());
        _game.Run(1);
        _game.OpenAltar(sign: "Bronze Scroll");
        _game.Click("Back");
        _game.Until(() => _game.App.Get<NavigationManager>().CurrentElementName == ApplicationFeatures.LOBBY);
    }

    [Fact]
    public void Whoever_comes_back_from_elsewhere_finds_the_tab_that_he_has_left()
    {
        _game.OpenAltar();
        _game.Click("Fusion");
        _game.Run(1);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHeroes());
        _game.Until(() => _game.App.Get<NavigationManager>() is { InTransition: false, CurrentElementName: ApplicationFeatures.HEROES });
        _game.Do(() => _game.App.Get<ApplicationNavigation>().GoBack());
        _game.Until(() => _game.App.Get<NavigationManager>() is { InTransition: false, CurrentElementName: ApplicationFeatures.SCROLLS_ALTAR });
        Assert.Equal(AltarPageIndex.FUSIONS, _game.App.Get<AltarMainPanel>().Tab.Page);
    }

    [Fact]
    public void Without_a_tab_of_their_own_pieces_stand_below_the_scrolls()
    {
        Own(("scroll_bronze", 11));
        _game.Do(() => _game.App.Get<Gamestate>().ActiveFeatures = [.. _game.App.Get<Gamestate>().ActiveFeatures.Where(feature => feature != Features.COLOR_SCROLLS)]);
        _game.OpenAltar(new() { TabId = AltarPageIndex.HERO_SHARDS }); // there are none, so the scrolls are shown
        _game.Click("Bronze Scroll Shards");
        _game.Run(1);
        Assert.Contains("11/10", _game.Texts());
    }

    [Fact]
    public void Whoever_has_seen_pieces_below_the_scrolls_is_called_to_them_no_more()
    {
        Own(("scroll_bronze", 11));
        var state = _game.App.Get<Gamestate>();
        Assert.True(state.NotificationCollection.Has<ScrollShardNotificationDetails>());
        _game.Do(() => state.ActiveFeatures = [.. state.ActiveFeatures.Where(feature => feature != Features.COLOR_SCROLLS)]);
        _game.OpenAltar();
        _game.Click("Back");
        _game.Run(2);
        Assert.False(state.NotificationCollection.Has<ScrollShardNotificationDetails>());
    }

    [Fact]
    public void Ten_pieces_open_as_a_scroll()
    {
        Own(("scroll_bronze", 11));
        _game.OpenAltar(new() { TabId = AltarPageIndex.SHARDS }, "Bronze Scroll Shards");
        _game.Click("Bronze Scroll Shards");
        _game.Run(1);
        _game.Summon("Put together");
        Assert.Single(_game.Summon().Heroes);
        Assert.Contains("1 shard left", _game.Texts());
    }
}
