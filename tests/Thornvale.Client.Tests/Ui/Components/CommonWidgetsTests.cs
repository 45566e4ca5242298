namespace Thornvale.Client.Tests.Ui.Components;

public sealed class CommonWidgetsTests : IDisposable
{
    readonly RunningGame _game = new();

    static string[] Texts(Component element) => [.. element.Object.GetAllInChildren<Text>().Select(text => text.PlainValue)];

    [Fact]
    public void Widgets_show_what_their_owner_says()
    {
        var (badge, ticket, hero, flag, tab) =
            (_game.Show<BadgePresenter>(), _game.Show<SpeedTicketCheckbox>(), _game.Show<SimpleHeroIcon>(), _game.Show<SimpleHeroIconWithLevelFlag>(),
                _game.Show<TabBarButton>());
        var clicks = 0;
        _game.Game.Loop.Run(() =>
        {
            badge.Setup(0);
            ticket.Setup(0, selected: false, resetTimestamp: 7200, interactable: true);
            ticket.RefreshTimer(3600);
            hero.Setup("aya", ascension: 4, awake: 2);
            flag.Setup("barley", TileColor.RED, ascension: 6, awake: 0, level: 42);
            tab.Setup(active: true, "Heroes");
            tab.Subscribe(() => clicks++).Dispose();
            using (tab.Subscribe(() => clicks++)) tab.Object.Get<Button>()!.Click();
            return _game.Game.Loop.Delay(.5);
        });

        Assert.Equal(["1"], Texts(badge));
        Assert.Equal(["No tickets left", "1h"], Texts(ticket));
        Assert.False(hero.Object.Get<Button>()!.Interactable);
        Assert.Equal("aya_avatar_icon", hero.Object.GetInChildren<ImageFromBundle2>()!.Image.Sprite?.Name);
        Assert.Equal(["42"], Texts(flag));
        Assert.Equal(1, clicks);

        badge.Setup(3);
        Assert.Equal(("4", 0), (Texts(badge)[0], badge.Object.GetInChildren<Image>()!.Color.Alpha));
        ticket.Setup(5, selected: true, 0, interactable: false);
        Assert.Equal(["Quick battle\nTickets: 5"], Texts(ticket));
    }

    [Fact]
    public void A_title_comes_back_after_another_took_its_place()
    {
        var title = _game.Show<TitleRibbon>();
        foreach (var other in new[] { "", "Barley" })
        {
            title.TitleIds = "global.confirm_window.ok";
            (title.Title, title.TitleIds) = (other, "");
            title.TitleIds = "global.confirm_window.ok";
            Assert.Equal(["OK"], Texts(title));
        }
    }

    [Fact]
    public void A_list_of_prizes_holds_those_of_the_last_call_and_tells_which_one_was_clicked()
    {
        var list = _game.Show<PrizeList>();
        RewardItem[] first = [new() { Name = "apple", Amount = 2 }, new() { Name = "bread", Amount = 1 }], second = [new() { Name = "bomb", Amount = 1500 }];
        RewardItem? clicked = null;
        _game.Game.Loop.Run(() =>
        {
            list.SetPrizeList(first);
            list.SetPrizeList(second, prize => clicked = prize);
            return _game.Game.Loop.Delay(.1);
        });
        var shown = Assert.Single(list.Object.GetAllInChildren<PrizeItem>());
        shown.Object.Get<Button>()!.Click();
        Assert.Same(second[0], clicked);
    }

    [Fact]
    public void A_row_of_prizes_follows_the_last_that_appears()
    {
        var list = _game.Show<PrizeList>();
        _game.Game.Loop.Run(() =>
        {
            list.SetPrizeList(Enumerable.Repeat(new RewardItem { Name = "apple", Amount = 2 }, 10));
            list.Reveal();
            return _game.Game.Loop.Delay(5);
        });
        var last = list.Object.GetAllInChildren<PrizeItem>().Last();
        Assert.InRange(last.Rect.WorldBox.Center.X, list.Rect.WorldBox.X, list.Rect.WorldBox.X + list.Rect.WorldBox.W);
    }

    public void Dispose() => _game.Dispose();
}
