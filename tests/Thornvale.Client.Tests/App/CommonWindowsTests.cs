using Thornvale.Client.Services.Shop;
using Thornvale.Client.Tests.Analytics;

namespace Thornvale.Client.Tests.App;

public sealed class CommonWindowsTests : IDisposable
{
    readonly RunningGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("Leave", ConfirmWindow2.ActionType.OPTION_1)]
    [InlineData("OK", ConfirmWindow2.ActionType.OPTION_2)]
    [InlineData(null, ConfirmWindow2.ActionType.DEFAULT_CLOSE)]
    public void A_question_is_answered_by_a_click_or_by_going_back(string? button, ConfirmWindow2.ActionType answer)
    {
        var stack = _game.App.Get<WindowStack>();
        var question = ConfirmWindow2.Create(stack, "less_resource_window.title", "less_resource_window.description",
            ButtonConfigHelper.Quit("global.confirm_window.quit"), ButtonConfigHelper.Ok("global.confirm_window.ok"));
        ConfirmWindow2.ActionType? given = null;
        _game.Game.Loop.Post(async () => given = await stack.Ask(question));
        _game.Run(1);
        Assert.Contains("Not enough", _game.Texts());
        if (button != null) _game.Click(button); else _game.Game.Input.GoBack();
        _game.Run(1);
        Assert.Equal(answer, given);
        Assert.Null(stack.TopModel);
    }

    [Theory]
    [InlineData("Cancel", false, "not_enough_currency View hero_level_up coin", "not_enough_currency Cancel hero_level_up coin")]
    [InlineData("To the shop", true, "not_enough_currency View hero_level_up coin", "not_enough_currency GoToShop hero_level_up coin")]
    public void Who_cannot_pay_is_offered_the_shop(string button, bool goes, params string[] reported)
    {
        var analytics = new TestAnalytics();
        analytics.Gamestate.GameItems.SetItems([new() { Name = "coin", Amount = 100 }]);
        var config = new GameConfig();
        config.MarketPackagesConfig.Add(new() { Id = "coins", Items = [new() { Name = "coin", Amount = 100 }] });
        var shelves = new ShopShelves(_game.App.Get<PurchaseService>(), analytics.Gamestate, config);
        Assert.False(shelves.Has("arena_coin"));
        var resources = new NotEnoughResources(_game.Windows, _game.App.Get<NavigationManager>(), shelves, analytics.Gamestate, _game.App.Get<ItemLooks>(),
            _game.App.Get<LocalizationManager>(), analytics.Manager, _game.App.Get<ApplicationNavigation>());
        Assert.True(resources.CanPay(new(100, "coin")));
        Assert.False(resources.CanPay(new(101, "coin")));
        bool? answer = null;
        _game.Game.Loop.Post(async () => answer = await resources.Ask(new(101, "coin"), "hero_level_up"));
        _game.Run(1);
        _game.Click(button);
        _game.Until(() => answer != null);
        Assert.Equal(goes, answer);
        Assert.Equal(reported, analytics.Take("Action", "Id", "Currency"));
        _game.TakeErrors(); // the names of items come from the server
    }

    [Fact]
    public void A_question_that_was_covered_by_another_one_can_still_be_answered()
    {
        var stack = _game.App.Get<WindowStack>();
        var answers = new List<string>();
        async void Ask(string title)
        {
            var question = ConfirmWindow2.Create(stack, title, "", ButtonConfigHelper.Ok("global.confirm_window.ok"));
            answers.Add($"{title}: {await stack.Ask(question)}");
        }
        _game.Game.Loop.Post(() => Ask("gallery.question"));
        _game.Run(1);
        _game.Game.Loop.Post(() => Ask("gallery.buy"));
        _game.Run(1);
        _game.Click("OK");
        _game.Run(1);
        _game.Click("OK");
        _game.Run(1);
        Assert.Equal(["gallery.buy: OPTION_1", "gallery.question: OPTION_1"], answers);
    }

    [Fact]
    public void What_a_click_could_not_do_is_told_once()
    {
        var button = _game.Show<ActionButton>();
        var clicks = 0;
        button.Subscribe(async () =>
        {
            clicks++;
            await _game.Game.Loop.Delay(1);
            return new Result<int>("NO_COINS", "The purse is <empty>", 7);
        });
        _game.Game.Input.Click(button.Object);
        _game.Game.Input.Click(button.Object);
        _game.Run(3);
        Assert.Equal(1, clicks);
        Assert.Contains("The purse is <empty>", _game.Texts());
        _game.Click("OK");
        _game.Run(1);
        Assert.Null(_game.App.Get<WindowStack>().TopModel);
    }

    [Theory]
    [InlineData("CommonWindows")]
    [InlineData("CommonToasts")]
    [InlineData("CommonTooltips")]
    public void A_scene_may_go_while_what_it_draws_is_on_screen(string scene)
    {
        var stack = _game.App.Get<WindowStack>();
        _game.Game.Loop.Post(() =>
        {
            stack.Push(ConfirmWindow2.Create(stack, "gallery.question", "", null)).Forget();
            _game.App.Get<ToastManager2>().Show(new Toast { Description = "gallery.hint_1" });
            _game.App.Get<ToolTipManager2>().Show(new ToolTip2("gallery.hint_1"));
        });
        _game.Run(.5);
        _game.Game.Scene(scene)!.Unload();
        _game.Run(10);
        Assert.NotNull(stack.TopModel); // a question belongs to no scene
        Assert.DoesNotContain(_game.App.Get<LocalizationManager>().GetText("gallery.hint_1"), _game.Texts());
    }
}
