using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Tests.App;

public sealed class CommonWindowsTests : IDisposable
{
    readonly RunningClient _client = new();

    public void Dispose() => _client.Dispose();

    [Theory]
    [InlineData("Leave", ConfirmWindow2.ActionType.OPTION_1)]
    [InlineData("OK", ConfirmWindow2.ActionType.OPTION_2)]
    [InlineData(null, ConfirmWindow2.ActionType.DEFAULT_CLOSE)]
    public void A_question_is_answered_by_a_click_or_by_going_back(string? button, ConfirmWindow2.ActionType answer)
    {
        var stack = _client.App.Get<WindowStack>();
        var question = ConfirmWindow2.Create(stack, "less_resource_window.title", "less_resource_window.description",
            ButtonConfigHelper.Quit("global.confirm_window.quit"), ButtonConfigHelper.Ok("global.confirm_window.ok"));
        ConfirmWindow2.ActionType? given = null;
        _client.Game.Loop.Post(async () => given = await stack.PushForResult<ConfirmWindow2.ActionType>(question));
        _client.Run(1);
        Assert.Contains("Not enough", _client.Texts());
        if (button != null) _client.Click(button); else _client.Game.Input.GoBack();
        _client.Run(1);
        Assert.Equal(answer, given);
        Assert.Null(stack.TopModel);
    }

    [Fact]
    public void A_question_that_was_covered_by_another_one_can_still_be_answered()
    {
        var stack = _client.App.Get<WindowStack>();
        var answers = new List<string>();
        async void Ask(string title)
        {
            var question = ConfirmWindow2.Create(stack, title, "", ButtonConfigHelper.Ok("global.confirm_window.ok"));
            answers.Add($"{title}: {await stack.PushForResult<ConfirmWindow2.ActionType>(question)}");
        }
        _client.Game.Loop.Post(() => Ask("first"));
        _client.Run(1);
        _client.Game.Loop.Post(() => Ask("second"));
        _client.Run(1);
        _client.Click("OK");
        _client.Run(1);
        _client.Click("OK");
        _client.Run(1);
        Assert.Equal(["second: OPTION_1", "first: OPTION_1"], answers);
    }

    [Fact]
    public void What_a_click_could_not_do_is_told_once()
    {
        var button = _client.Show<ActionButton>();
        var clicks = 0;
        button.Subscribe(async () =>
        {
            clicks++;
            await _client.Game.Loop.Delay(1);
            return new Result<int>("NO_COINS", "The purse is <empty>", 7);
        });
        _client.Game.Input.Click(button.Object);
        _client.Game.Input.Click(button.Object);
        _client.Run(3);
        Assert.Equal(1, clicks);
        Assert.Contains("The purse is <empty>", _client.Texts());
        _client.Click("OK");
        _client.Run(1);
        Assert.Null(_client.App.Get<WindowStack>().TopModel);
    }

    [Theory]
    [InlineData("CommonWindows")]
    [InlineData("CommonToasts")]
    [InlineData("CommonTooltips")]
    public void A_scene_may_go_while_what_it_draws_is_on_screen(string scene)
    {
        var stack = _client.App.Get<WindowStack>();
        _client.Game.Loop.Post(() =>
        {
            stack.Push(ConfirmWindow2.Create(stack, "question", "", null)).Forget();
            _client.App.Get<ToastManager2>().Show(new Toast { Description = "note" });
            _client.App.Get<ToolTipManager2>().Show(new ToolTip2("note"));
        });
        _client.Run(.5);
        _client.Game.Scene(scene)!.Unload();
        _client.Run(10);
        Assert.Equal(scene == "CommonWindows", stack.TopModel == null);
        Assert.DoesNotContain("note", _client.Texts());
    }
}
