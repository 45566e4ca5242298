namespace Thornvale.Client.Tests.Ui.Components;

public sealed class ButtonTests : IDisposable
{
    readonly RunningGame _game = new();
    readonly List<string> _heard = [];

    static string Shown(Component element) =>
        string.Join(" | ", element.Object.GetAllInChildren<Text>().Where(text => text.Object.Active).Select(text => text.PlainValue));

    [Theory]
    [InlineData("global.confirm_window.quit", 0, "", false, "Leave")]
    [InlineData("", 1200, "gold", false, "1,200")]
    [InlineData("gallery.buy", 100, "gold", false, "Summon | 100")]
    [InlineData("gallery.buy", 0, "gold", false, "Summon")]
    public void A_configured_button_shows_words_and_price(string label, int price, string currency, bool strikethrough, string shown)
    {
        var button = _game.Show<GenericActionButton>();
        button.Setup(new ButtonConfig { Label = label, Price = price, Currency = currency, Strikethrough = strikethrough });
        Assert.Equal(shown, Shown(button));
        Assert.Equal(currency.Length > 0,
            button.Object.GetAllInChildren<Image>().Any(image => image.Object.Active && image.Sprite?.Name == "item_gold_icon_small"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("Now")]
    public void Words_come_back_after_others(string others)
    {
        var button = _game.Show<ActionButton>();
        button.LabelIds = "gallery.buy";
        (button.LabelIds, button.Label) = ("", others);
        Assert.Equal(others, Shown(button));
        button.LabelIds = "gallery.buy";
        Assert.Equal("Summon", Shown(button));
    }

    [Fact]
    public void A_price_beside_long_words_goes_below_them()
    {
        var button = _game.Show<GenericActionButton>();
        PriceTag Price() => button.Object.GetAllInChildren<PriceTag>().Single(price => price.Object.Active);
        button.Setup(ButtonConfigHelper.BuyHard(5, "window.button.ok"));
        var beside = Price();
        button.Setup(ButtonConfigHelper.BuyHard(5, "gallery.buy_long"));
        Assert.NotSame(beside, Price());
    }

    [Fact]
    public void A_button_that_is_switched_off_says_why()
    {
        var button = _game.Show<GenericActionButton>();
        using (button.Subscribe(() => _heard.Add("done"), () => _heard.Add("why")))
            foreach (var enabled in new[] { true, false })
            {
                button.Setup(new ButtonConfig { Label = "gallery.buy", Enabled = enabled });
                button.Object.Get<Button>()!.Click();
            }
        button.Object.Get<Button>()!.Click();
        Assert.Equal(["done", "why"], _heard);
    }

    [Theory]
    [InlineData("", true, "clicked")]
    [InlineData("hagar", true, "told")]
    [InlineData("hagar", false, "clicked")]
    public void A_place_that_tells_no_more_takes_a_slow_click_for_a_click(string hero, bool tells, string heard)
    {
        var place = _game.Show<DefenseSlotPresenter>();
        place.Refresh(hero);
        place.Clicked = () => _heard.Add("clicked");
        if (tells) place.LongPressed = () => _heard.Add("told");
        var center = place.Rect.WorldBox.Center;
        _game.Drag(center, center, release: false);
        _game.Run(1);
        _game.Game.Input.Up();
        Assert.Equal([heard], _heard);
    }

    [Fact]
    public void Only_the_selected_storage_shows_its_number()
    {
        var button = _game.Show<StorageButton>();
        button.Setup(3);
        Assert.Equal("-", Shown(button));
        button.Selected = true;
        Assert.Equal("3", Shown(button));
    }

    [Fact]
    public void Words_and_keys_take_turns_on_a_button_that_is_used_again_also_in_another_language()
    {
        var button = _game.Show<ActionButton>();
        string Show(string label, string ids)
        {
            (button.Label, button.LabelIds) = (label, ids);
            return Shown(button);
        }
        Assert.Equal(["Summon", "Halt", "Summon", "", "Summon", "Halt"],
            [Show("", "gallery.buy"), Show("Halt", ""), Show("", "gallery.buy"), Show("", ""), Show("", "gallery.buy"), Show("Halt", "")]);
        _game.App.Get<LocalizationManager>().ChangeLanguage("nl", new Dictionary<string, string> { ["gallery.buy"] = "Roepen" });
        Assert.Equal("Halt", Shown(button));
        Assert.Equal("Roepen", Show("", "gallery.buy"));
    }

    public void Dispose() => _game.Dispose();
}
