namespace Thornvale.Client.Tests.App;

public sealed class CommonElementsTests
{
    [Fact]
    public void Players_choose_a_storage_by_its_number()
    {
        using var game = new RunningGame();
        int? chosen = null;
        void Ask(int storages)
        {
            game.Game.Loop.Post(async () => chosen = await StorageSelector.Query(game.Windows, storages));
            game.Run(.5);
        }

        Ask(2);
        game.Click("2");
        game.Run(.5);
        Assert.Equal(3, chosen);

        Ask(0);
        Assert.Equal("-", Assert.Single(game.Shown<ToggleButton>()).Label);
        game.Game.Input.GoBack();
        game.Run(.5);
        Assert.Equal(0, chosen);
    }

    [Fact]
    public void A_request_that_fails_gives_the_screen_back()
    {
        using var game = new RunningGame();
        var processing = game.App.Get<ProcessingPanelHelper>();
        var (answer, request) = (new TaskCompletionSource<int>(), Task.CompletedTask);
        game.Do(() => request = processing.During(() => answer.Task));
        game.Run(.5);
        Assert.Contains("One moment", game.Texts());
        var toy = game.Shown<Rocking>().Single().Rect;
        Assert.True(toy.AnchoredPosition.Y > 0); // in the middle of a hop

        game.Do(() => answer.SetException(new InvalidOperationException()));
        game.Run(.5);
        Assert.True(request.IsFaulted);
        Assert.DoesNotContain("One moment", game.Texts());
        Assert.Equal(0, toy.AnchoredPosition.Y); // the next one begins on the ground
    }

    [Fact]
    public void The_screen_comes_back_when_the_last_request_has_ended()
    {
        using var game = new RunningGame();
        var processing = game.App.Get<ProcessingPanelHelper>();
        var (inner, outer) = (new TaskCompletionSource<int>(), new TaskCompletionSource<int>());
        game.Do(() => processing.During(async () =>
        {
            await processing.During(() => inner.Task);
            return await outer.Task;
        }).Forget());
        game.Do(() => inner.SetResult(0));
        Assert.Single(game.Shown<ProcessingPanelPresenter>());
        game.Do(() => outer.SetResult(0));
        Assert.Empty(game.Shown<ProcessingPanelPresenter>());
    }

    [Fact]
    public void The_back_key_closes_a_question_above_the_window_that_waits()
    {
        using var game = new RunningGame();
        game.Do(() => game.Windows.Push(new BlockerWindow()).Forget());
        game.Do(() => WindowsHelper.PushInfoWindow(game.Windows, "window.error.title", "window.error.unknown").Forget());
        game.Run(.5);
        game.Game.Input.GoBack();
        game.Run(.5);
        game.Game.Input.GoBack();
        Assert.IsType<BlockerWindow>(game.Windows.TopModel);
    }

    [Fact]
    public void Only_a_battles_result_that_is_late_is_spoken_of()
    {
        using var game = new RunningGame();
        var processing = game.App.Get<ProcessingPanelHelper>();
        var answer = new TaskCompletionSource<int>();
        game.Do(() => processing.During(() => answer.Task, animation: ProcessingPanel.AnimationType.RESULT_WAIT).Forget());
        var panel = game.Shown<ProcessingPanelPresenter>().Single().Object.Get<CanvasGroup>()!;
        game.Run(.9);
        Assert.Equal(0, panel.Alpha);
        game.Run(.5);
        Assert.Equal(1, panel.Alpha);
        game.Do(() => answer.SetResult(0));
        Assert.Empty(game.Shown<ProcessingPanelPresenter>());
    }

    [Fact]
    public void Pictures_show_only_what_the_player_has_learnt()
    {
        var gamestate = new Gamestate { ScheduledOnboarding = ["first_battle"] };
        var loader = new MainLoader(gamestate)
        {
            Configs = [new("always", 0), new("battle", 1, new() { [ContentType.BATTLE] = 1 }), new("arena", 1, new() { [ContentType.ARENA] = 10 })],
        };
        string[] Available() => [.. loader.GetAvailableScreensConfigs().Select(config => config.Id)];
        Assert.Equal(["always"], Available());
        Assert.Equal("always", loader.GetScreen()?.Id);

        gamestate.ScheduledOnboarding = [];
        gamestate.OnBoardProgress.UnlockedContents.Add(ContentType.ARENA);
        Assert.Equal(["always", "battle", "arena"], Available());
        gamestate.OnBoardProgress.SetTmpProgress(ContentType.ARENA, 9);
        Assert.Equal(["always", "battle"], Available());
    }
}
