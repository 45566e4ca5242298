namespace Thornvale.Client.Tests.Ui.Components;

public sealed class ChoiceTests : IDisposable
{
    readonly RunningGame _game = new();
    readonly List<string> _heard = [];

    void Build(SelectObjectGroupPresenter group)
    {
        group.Build(3, selected: 1);
        group.ObjectClickedAction += number => _heard.Add($"{number}");
        group.OnCloseAction += () => _heard.Add("closed");
        _game.Run(.1);
    }

    [Fact]
    public void A_group_tells_what_was_chosen_and_marks_it()
    {
        var group = _game.Show<SelectObjectGroupPresenter>();
        group.InstantiateButton = number =>
        {
            var option = _game.Show<SelectableButton>();
            option.Setup(number, null);
            return option;
        };
        Build(group);
        Build(group); // whoever listened to the first one is forgotten
        var options = group.Object.GetAllInChildren<SelectableButton>();
        options[0].Object.Get<Button>()!.Click();
        options[2].Object.Get<Button>()!.Click();
        Assert.Equal([false, false, true],
            options.Select(option => option.Object.GetAllInChildren<Image>().Any(image => image.Object.Active && image.Sprite?.Name == "halo")));

        group.Refresh(3); // as many as before
        group.Refresh(4);
        group.CloseSelectAvatarGroup();
        Assert.Equal(["0", "2", "2", "closed"], _heard);
    }

    [Theory]
    [InlineData(0, null)]
    [InlineData(99, "99")]
    [InlineData(100, "99+")]
    public void A_counter_shows_no_more_than_99(int amount, string? shown)
    {
        var counter = _game.Show<DotCounterComponent>();
        counter.Setup(amount);
        Assert.Equal(shown, counter.Object.Active ? counter.Object.GetInChildren<Text>()!.Value : null);
    }

    [Fact]
    public void A_bar_shows_what_was_lost_and_gained_before_it_follows()
    {
        var bar = _game.Show<ShieldBarPresenter>();
        bar.Initialize(200);
        float[] Fills() =>
            [.. bar.Object.GetAllInChildren<Image>().Where(image => image.Fill != FillKind.None).Select(image => MathF.Round(image.FillAmount, 2))];
        bar.UpdateStats(100, instant: false);
        Assert.Equal([.5f, 0], Fills());
        _game.Run(1);
        Assert.Equal([.5f, .5f], Fills());
        bar.UpdateStats(-40, instant: false);
        Assert.Equal([.5f, 0], Fills());
        _game.Run(1);
        Assert.Equal([0, 0], Fills());
        bar.UpdateStats(900, instant: true);
        Assert.Equal([1, 1], Fills());
    }

    [Fact]
    public void A_text_comes_letter_by_letter_until_the_player_is_tired_of_it()
    {
        var text = new SceneObject("text", _game.Root).Add(new Text { Value = new('x', 80) });
        var typewriter = text.Object.Add<TypewriterTextAnimation>();
        typewriter.OnComplete += () => _heard.Add("complete");
        typewriter.Finish(); // the click that began it
        _game.Run(1);
        Assert.InRange(text.VisibleCharacters, 35, 45);
        typewriter.Finish();
        typewriter.Finish();
        Assert.True(typewriter.Completed);
        Assert.Equal(["complete"], _heard);
    }

    [Fact]
    public void The_progress_of_a_step_is_a_part_of_the_whole()
    {
        var reported = 0f;
        new ProgressRemap(.5f, 1, new ProgressMethod(value => reported = value)).Report(.5f);
        Assert.Equal(.75f, reported);
    }

    public void Dispose() => _game.Dispose();
}
