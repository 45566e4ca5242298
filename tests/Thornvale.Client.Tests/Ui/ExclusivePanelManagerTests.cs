namespace Thornvale.Client.Tests.Ui;

public class ExclusivePanelManagerTests
{
    readonly Layers _layers = new();
    readonly ExclusivePanelManager _slot;
    readonly Question _second;
    readonly Note _first;

    public ExclusivePanelManagerTests()
    {
        _slot = _layers.Get<ExclusivePanelManager>();
        _first = _layers.Note("first");
        _second = new(_layers.Log);
        _slot.InitializeWith(_first);
        _slot.Bind();
        _slot.Activate();
        Assert.Equal("first selected, first bound, first active", _layers.Happened());
    }

    [Fact]
    public void A_switch_hides_the_old_panel_before_it_shows_the_new_one()
    {
        _layers.Run(() => _slot.SwitchTo(_second));
        Assert.Equal("first inactive, first deselected, first unbound, question selected, question bound, question active", _layers.Happened());
        Assert.Same(_second, _slot.ActivePanel);
        Assert.False(_slot.TransitionInProgress);
    }

    [Fact]
    public void Tabs_hear_at_once_where_it_goes_whoever_sends_it_there()
    {
        var heard = new List<object?>();
        _slot.Subscribe(heard.Add);
        _layers.Run(async () =>
        {
            _slot.SwitchTo(_second).Forget();
            Assert.Equal([_second], heard);
            await _layers.Game.Loop.Delay(.05);
            await _slot.SwitchTo(_first);
        });
        Assert.Equal([_second, _first], heard);
    }

    [Fact]
    public void A_newer_switch_completes_the_running_one_at_once()
    {
        _layers.Run(async () =>
        {
            _slot.SwitchTo(_second).Forget();
            await _layers.Game.Loop.Delay(.05);
            var third = _slot.SwitchTo(null);
            Assert.Same(_second, _slot.ActivePanel);
            await third;
        });
        Assert.EndsWith("question bound, question active, question inactive, question deselected, question unbound", _layers.Happened());
        Assert.Null(_slot.ActivePanel);
    }

    [Fact]
    public void Who_waited_for_a_switch_that_was_overtaken_may_switch_again()
    {
        var third = _layers.Note("third");
        _layers.Run(async () =>
        {
            async Task SecondThenFirst()
            {
                await _slot.SwitchTo(_second);
                await _slot.SwitchTo(_first);
            }
            var walk = SecondThenFirst();
            await _layers.Game.Loop.Delay(.05);
            await Task.WhenAll(walk, _slot.SwitchTo(third));
        });
        Assert.Same(_first, _slot.ActivePanel);
        Assert.EndsWith("question inactive, question deselected, question unbound, third selected, third bound, third active, "
            + "third inactive, third deselected, third unbound, first selected, first bound, first active", _layers.Happened());
    }

    [Fact]
    public void Panels_of_one_presenter_follow_each_other_also_where_others_move_at_once()
    {
        var slot = _layers.Simultaneous;
        slot.InitializeWith(_layers.Note("one"));
        slot.Bind();
        _layers.Run(() => slot.SwitchTo(_layers.Note("two")));
        Assert.Equal("one selected, one bound, one deselected, one unbound, two selected, two bound", _layers.Happened());
        Assert.True(slot.ActivePresenter!.Visible);
    }

    [Fact]
    public void A_panel_may_send_the_player_on_while_it_is_selected()
    {
        var third = _layers.Note("third");
        _second.WhenSelected = () => _slot.SwitchTo(third).Forget();
        _layers.Run(() => _slot.SwitchTo(_second));
        _layers.Run(() => { }, 1);
        Assert.Same(third, _slot.ActivePanel);
        Assert.True(_slot.ActivePresenter!.Visible);
        Assert.False(_slot.PresenterMap.CreatePresenter(_second).Visible);
    }

    [Fact]
    public void A_panel_that_arrives_while_its_owner_does_becomes_active_with_it()
    {
        _slot.Deactivate();
        _layers.Happened();
        _layers.Run(async () =>
        {
            var shown = _slot.SwitchTo(_second);
            _slot.Activate();
            await shown;
        });
        Assert.EndsWith("question bound, question active", _layers.Happened());
    }

    [Fact]
    public void A_cancelled_switch_settles_on_the_arriving_panel()
    {
        using var cancel = new CancellationTokenSource();
        _layers.Run(async () =>
        {
            var going = _slot.SwitchTo(_second, cancel.Token);
            await _layers.Game.Loop.Delay(.05);
            cancel.Cancel();
            await going;
        });
        Assert.Same(_second, _slot.ActivePanel);
        Assert.True(_slot.ActivePresenter!.Visible);
        Assert.False(_slot.TransitionInProgress);
    }

    [Fact]
    public void Leaving_keeps_the_panel_but_discards_one_that_was_arriving()
    {
        _slot.Deactivate();
        _slot.Unbind();
        _slot.Bind();
        Assert.Equal("first inactive, first deselected, first unbound, first selected, first bound", _layers.Happened());

        _layers.Run(() =>
        {
            _slot.SwitchTo(_second).Forget();
            _slot.Unbind();
            return Task.CompletedTask;
        });
        Assert.Null(_slot.ActivePanel);
        Assert.Equal("Already unbound!", Assert.Throws<InvalidOperationException>(_slot.Unbind).Message);
    }

    [Fact]
    public void A_model_without_a_presenter_is_named()
    {
        var error = Assert.Throws<InvalidOperationException>(() => _slot.PresenterMap.CreatePresenter("text"));
        Assert.Equal("No Presenter found for 'String' model!", error.Message);
    }
}
