namespace Thornvale.Client.Tests.Ui;

public class WindowStackTests
{
    readonly Layers _layers = new();
    readonly WindowStack _stack;
    readonly Question _question;

    public WindowStackTests()
    {
        _stack = _layers.Get<WindowStack>();
        _question = new(_layers.Log);
    }

    IEnumerable<SceneObject> Curtains => _layers.Get<WindowCurtain>().Object.Children.Where(curtain => curtain.ActiveSelf);
    /// <summary>Of what lies below all windows.</summary>
    float Darkness() => 1 - Curtains.Aggregate(1f, (light, curtain) => light * (1 - curtain.Get<CanvasGroup>()!.Alpha));

    [Fact]
    public void Only_the_top_window_is_active()
    {
        _layers.Run(() => _stack.Push(_layers.Note("below")));
        _layers.Run(() => _stack.Push(_question));
        Assert.Equal("below selected, below bound, below active, below inactive, question selected, question bound, question active", _layers.Happened());
        _layers.Run(() => _stack.Pop());
        Assert.Equal("question inactive, question deselected, question unbound, below active", _layers.Happened());
        _layers.Run(() => _stack.Clear());
        Assert.Null(_stack.TopModel);
    }

    [Theory]
    [InlineData("answer", 7)]
    [InlineData("back", 0)]
    [InlineData("curtain", 0)]
    [InlineData("early back", 0)]
    public void A_question_is_always_answered(string how, int answer)
    {
        int? given = null;
        _layers.Run(async () =>
        {
            var asked = _stack.Ask(_question);
            if (how != "early back") await _layers.Game.Loop.Delay(1);
            if (how == "answer") await _stack.Answer(_question, 7);
            else if (how == "early back") await _stack.Pop();
            else if (how == "back") _layers.Back.BackButtonClicked();
            else _stack.DefaultClose();
            given = await asked;
        });
        Assert.Equal(answer, given);
        Assert.Null(_stack.TopModel);
    }

    [Fact]
    public void A_window_that_fails_to_show_does_not_lock_the_stack()
    {
        var presenter = (NotePresenter)_stack.PresenterMap.CreatePresenter(_question);
        presenter.Fails = true;
        _layers.Run(() => _stack.Push(_question));
        Assert.True(presenter.Visible);
        _layers.Run(() => _stack.Pop());
        Assert.Null(_stack.TopModel);
    }

    [Fact]
    public void A_window_that_cannot_be_drawn_is_answered_at_once_and_leaves_no_curtain()
    {
        _stack.PresenterMap.Register<Broken>(_layers.New<BrokenPresenter>());
        _layers.Run(() => _stack.Push(_layers.Note("below")));
        _layers.Happened();
        _layers.Run(async () => Assert.Equal(0, await _stack.Ask(new Broken())));
        Assert.Equal("below inactive, below active", _layers.Happened());
        _layers.Run(() => _stack.Pop());
        Assert.Empty(Curtains);
    }

    sealed record Broken : IQuestion<int>;

    sealed class BrokenPresenter : PanelBase<Broken>
    {
        protected override void BindModel() => throw new InvalidOperationException("broken");
    }

    [Fact]
    public void The_last_window_takes_the_curtain_along_also_when_it_had_none()
    {
        _stack.PresenterMap.Register<Plain>(_layers.New<PlainPresenter>());
        _layers.Run(() => _stack.Push(new Plain()));
        Assert.Empty(Curtains);
        _layers.Run(() => _stack.Push(_question));
        _layers.Run(() => _stack.Clear());
        Assert.Empty(Curtains);
    }

    sealed record Plain;

    sealed class PlainPresenter : PanelBase<Plain>, IWindowOptions
    {
        public bool UseCurtain => false;
    }

    [Fact]
    public void Going_back_twice_closes_two_windows_while_they_move()
    {
        _layers.Run(async () =>
        {
            await Task.WhenAll(_stack.Push(_layers.Note("below")), _stack.Push(_question));
            _layers.Back.BackButtonClicked();
            await _layers.Game.Loop.NextFrame();
            _layers.Back.BackButtonClicked();
        });
        Assert.Null(_stack.TopModel);
    }

    [Fact]
    public void A_scene_that_goes_closes_its_windows_and_what_they_asked()
    {
        var registered = _stack.PresenterMap.Register<Plain>(_layers.New<PlainPresenter>());
        _layers.Run(async () =>
        {
            await _stack.Push(_layers.Note("below"));
            await _stack.Push(new Plain());
            var asked = _stack.Ask(_question);
            _layers.Happened();
            registered.Dispose();
            Assert.Equal(0, await asked);
        });
        Assert.Equal("question active, question inactive, question deselected, question unbound, below active", _layers.Happened());
        Assert.DoesNotContain(((MemoryLog)_layers.Game.Log).Entries, entry => entry.Level == LogLevel.Error);
    }

    [Fact]
    public void A_window_that_is_opened_while_another_one_leaves_may_use_the_same_presenter()
    {
        _layers.Run(() => _stack.Push(_question));
        _layers.Happened();
        _layers.Run(async () =>
        {
            var left = _stack.Pop();
            await _layers.Game.Loop.Delay(.05);
            await Task.WhenAll(left, _stack.Push(new Question(_layers.Log)));
        });
        Assert.Equal("question inactive, question deselected, question unbound, question selected, question bound, question active", _layers.Happened());
        Assert.True(_stack.TopPresenter!.Visible);
    }

    [Fact]
    public void Windows_that_share_a_presenter_take_turns()
    {
        foreach (var name in new[] { "a", "b", "c" }) _layers.Run(() => _stack.Push(_layers.Note(name)));
        _layers.Happened();
        _layers.Run(() => _stack.Clear());
        Assert.Equal("c inactive, c deselected, c unbound, b bound, b active, b inactive, b deselected, b unbound, " +
            "a bound, a active, a inactive, a deselected, a unbound", _layers.Happened());
    }

    [Fact]
    public void A_window_may_close_or_open_another_one_while_it_is_selected()
    {
        _question.WhenSelected = () => _stack.Pop().Forget();
        _layers.Run(async () => Assert.Equal(0, await _stack.Ask(_question)));
        Assert.Null(_stack.TopModel);
        Assert.Empty(Curtains);

        var note = _layers.Note("note");
        note.WhenSelected = () => _stack.Push(new Question(_layers.Log)).Forget();
        _layers.Run(() => _stack.Push(note).Forget(), 1);
        _layers.Run(() => _stack.Pop());
        Assert.Same(note, _stack.TopModel);
        Assert.True(_stack.TopPresenter!.Visible);
        _layers.Run(() => _stack.Pop());
        Assert.Empty(Curtains);
    }

    [Fact]
    public void A_window_that_is_covered_before_it_stands_is_whole_when_it_comes_back()
    {
        var note = _layers.Note("note");
        _layers.Run(() => Task.WhenAll(_stack.Push(note), _stack.Push(_question)));
        _layers.Happened();
        _layers.Run(() => _stack.Pop());
        Assert.EndsWith("note active", _layers.Happened());
        Assert.True(_stack.TopPresenter!.Visible);
    }

    [Fact]
    public void The_curtain_keeps_the_lower_windows_dark_and_goes_with_the_last_one()
    {
        _layers.Run(() => _stack.Push(_layers.Note("below")));
        Assert.Equal(.74f, Darkness(), .001f);
        _layers.Run(() => _stack.Push(_question).Forget(), .1);
        Assert.Equal(.74f, Darkness(), .001f);
        _layers.Run(() => _stack.Pop().Forget(), .1);
        Assert.Equal(.74f, Darkness(), .001f);
        _layers.Run(() => _stack.Clear());
        Assert.Empty(Curtains);
    }

    [Fact]
    public void A_buried_window_closes_without_disturbing_those_above_it()
    {
        int? given = null;
        async Task Ask() => given = await _stack.Ask(_question);
        var (other, top) = (_layers.Note("other"), _layers.Note("top"));
        _layers.Run(() => _stack.Push(other));
        _layers.Run(() => Ask().Forget(), 1);
        _layers.Run(() => _stack.Push(top));
        _layers.Happened();
        _layers.Run(() => _stack.Close(_question));
        Assert.Equal((0, "question deselected, question unbound"), (given, _layers.Happened()));

        _layers.Run(() => _stack.Close(other)); // its presenter serves the top
        _layers.Run(() => _stack.Close(other));
        Assert.Equal("other deselected", _layers.Happened());
        Assert.Same(top, _stack.TopModel);
        Assert.True(_stack.TopPresenter!.Visible);
        _layers.Run(() => _stack.Close(top));
        Assert.Empty(Curtains);
    }
}
