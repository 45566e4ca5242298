using Thornvale.Client.Contracts.Heroes;
using Thornvale.Client.Services.Resources;

namespace Thornvale.Shop.Tests.Resources;

public sealed class ResourcesTests : IDisposable
{
    readonly RunningGame _game = new(online: true);

    public void Dispose() => _game.Dispose();

    GameResourcesWindow Window => _game.App.Get<GameResourcesWindow>();
    int[] Counted<T>() where T : ResourcesTopBar => [.. _game.App.Get<T>().Resources.Select(resource => resource.Amount)];

    void Give(params (string Item, int Amount)[] items)
    {
        _game.OnServer(player =>
        {
            foreach (var (item, amount) in items) player.State.GameItems.Add(item, amount);
        });
        _game.HearNews();
    }

    [Fact]
    public void The_list_of_heroes_counts_what_raises_them_and_tells_more_when_asked()
    {
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHeroes());
        _game.Until(() => _game.App.Get<NavigationManager>() is { InTransition: false, CurrentElementName: ApplicationFeatures.HEROES });
        var before = Counted<HeroResourcesTopBar>();
        Give(("cheese", 2), ("cake", 3), ("exp_red_big", 4), ("skillbook_rare", 1_200), ("sacrifice_jar_epic", 6));
        Assert.Equal([5, 4, 1_200, 6], Counted<HeroResourcesTopBar>().Zip(before, (now, then) => now - then));
        Assert.Contains("1,200", _game.Texts());

        _game.Game.Input.Click(_game.Shown<HeroResourcesTopBarPresenter>().Single().Object.GetInChildren<Button>()!.Object);
        _game.Until(() => _game.Windows.TopModel == Window);
        Assert.Equal([16, 5, 5, 5], Window.Groups.Select(group => group.Cards.Count));
        Give(("cheese", 700)); // also what has just been won
        Assert.Contains("702", _game.Texts());

        _game.Do(Window.Close);
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHeroes(new() { OpenMode = HeroesSceneParameters.Mode.DETAILS, HeroId = 3 }));
        _game.Until(() => !_game.App.Get<ConditionalPanelManager>().IsVisible(_game.App.Get<HeroResourcesTopBar>()));
    }

    [Fact]
    public void Books_and_dust_in_the_bar_above_open_their_tab_also_of_an_open_window()
    {
        var bar = _game.App.Get<CurrencyPanel2>();
        _game.Do(() => bar.CurrencyClicked(CurrencyType.SKILLBOOK_RARE).Forget());
        _game.Run(1);
        Assert.Equal((Window, CardAssetsTab.HERO), (_game.Windows.TopModel, Window.CurrentTab));
        _game.Do(() => bar.CurrencyClicked(CurrencyType.MOONDUST_BIG).Forget());
        _game.Run(1);
        Assert.Equal((CardAssetsTab.DUSTS, 21), (Window.CurrentTab, Window.Groups.Single().Cards.Count));
        _game.Do(Window.Close);
        _game.Run(1);
        Assert.Null(_game.Windows.TopModel);
    }

    [Fact]
    public void A_boost_that_ends_while_its_window_is_open_is_offered_again()
    {
        var now = (int)_game.App.Get<IServerClock>().CurrentServerTime;
        _game.Do(() => _game.App.Get<AccountBoostWindow>().Open("VIP", new() { Active = true, Time = now + 5, XpBonusPercent = 20 }, isSold: true).Forget());
        _game.Run(2);
        Assert.Contains(_game.Texts(), text => text.StartsWith("20% more experience", StringComparison.Ordinal));
        Assert.DoesNotContain("To the shop", _game.Texts());
        _game.Run(5);
        Assert.Contains(_game.Texts(), text => text.StartsWith("Patrons get more", StringComparison.Ordinal));
        _game.Click("To the shop");
        _game.Until(() => _game.Windows.TopModel == null);
    }

    [Fact]
    public void Nobody_is_promised_free_days_where_none_can_be_had()
    {
        _game.Do(() => _game.App.Get<AccountBoostWindow>().Open("VIP", new(), isSold: false).Forget());
        _game.Run(1);
        Assert.Contains("Patrons get more experience and more coins from victories.", _game.Texts());
    }

    [Fact]
    public void Dragon_food_of_all_grades_counts()
    {
        Give(("meat_1", 1), ("meat_5", 2), ("fruit_2", 4), ("dragon_essence", 8));
        Assert.Equal([8, 3, 4], Counted<DragonResourcesTopBar>()[..3]);
    }
}
