using Thornvale.Client.Ui.Framework;
using Thornvale.Stage;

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

    [Fact]
    public void Only_the_top_window_is_active()
    {
        _layers.Run(() => _stack.Push(_layers.Note("below")));
        _layers.Run(() => _stack.Push(_question));
        Assert.Equal("below selected, below bound, below active, below inactive, question selected, question bound, question active", _layers.Happened());
        _layers.Run(() => _stack.Pop());
        Assert.Equal("question inactive, question unbound, question deselected, below active", _layers.Happened());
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
            var asked = _stack.PushForResult<int>(_question);
            if (how != "early back") await _layers.Game.Loop.Delay(1);
            if (how == "answer") await _stack.PopWithResult(_question, 7);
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
        Assert.Throws<InvalidOperationException>(() => _layers.Run(() => _stack.Push(_question)));
        Assert.False(_stack.TransitionInProgress);
        _layers.Run(() => _stack.Pop());
        Assert.Null(_stack.TopModel);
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
        Assert.Equal("question inactive, question unbound, question deselected, question selected, question bound, question active", _layers.Happened());
        Assert.True(_stack.TopPresenter!.Visible);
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
        var curtains = _layers.Get<WindowCurtain>().Object.Children;
        float Darkness() => 1 - curtains.Where(curtain => curtain.ActiveSelf).Aggregate(1f, (light, curtain) => light * (1 - curtain.Get<CanvasGroup>()!.Alpha));
        _layers.Run(() => _stack.Push(_layers.Note("below")));
        Assert.Equal(.74f, Darkness(), .001f);
        _layers.Run(() => _stack.Push(_question).Forget(), .1);
        Assert.Equal(.74f, Darkness(), .001f);
        _layers.Run(() => _stack.Pop().Forget(), .1);
        Assert.Equal(.74f, Darkness(), .001f);
        _layers.Run(() => _stack.Clear());
        Assert.Equal(0, Darkness());
        Assert.DoesNotContain(curtains, curtain => curtain.ActiveSelf);
    }
}
