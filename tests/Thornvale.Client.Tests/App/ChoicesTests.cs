namespace Thornvale.Client.Tests.App;

public sealed class ChoicesTests : IDisposable
{
    readonly RunningGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_drop_down_takes_what_is_active_and_closes_first_when_the_player_goes_back()
    {
        var sort = _game.Show<DropdownPresenter>();
        List<string> taken = [];
        sort.Setup("filters.color", [new("filters.stat.attack", () => taken.Add("attack")),
            new("filters.stat.health", () => taken.Add("health")), new("filters.stat.mana")], 2, [0]);

        _game.Click("Mana");
        _game.Run(.5);
        _game.Click("Attack");
        Assert.Empty(taken);
        Assert.Contains("Health", _game.Texts());
        _game.Do(_game.App.Get<BackButtonManager>().BackButtonClicked);
        Assert.DoesNotContain("Health", _game.Texts());

        _game.Click("Mana");
        _game.Run(.5);
        _game.Click("Health");
        Assert.Equal(["health"], taken);
        Assert.Equal(1, sort.CurrentId);

        sort.UpdateInactive([1], defaultElement: 0);
        Assert.Equal((0, "attack"), (sort.CurrentId, taken[^1]));
    }

    [Fact]
    public void Holding_plus_moves_in_growing_steps_up_to_the_most()
    {
        ValueSelector selector = new(0, 30);
        List<int> values = [];
        selector.OnChange += values.Add;
        selector.OnIncrementLongpress();
        for (var i = 0; i < 9; i++) selector.OnIncrementLongpressContinue();
        selector.OnSliderValueChanged(7.9f);
        selector.OnDecrement();
        selector.SetValue(99);
        selector.SetNewMaxValue(5);
        Assert.Equal([1, 2, 3, 5, 7, 10, 14, 20, 28, 30, 7, 6, 30, 0], values);
    }

    [Fact]
    public void Goods_are_chosen_by_the_dozen_and_the_last_ones_together()
    {
        ValueSelector selector = new(5, 12, step: 5);
        List<int> values = [];
        selector.OnChange += values.Add;
        foreach (var press in (Action[])[selector.OnIncrement, selector.OnIncrement, selector.OnDecrement, selector.OnDecrement, selector.OnDecrement]) press();
        selector.OnSliderValueChanged(selector.ToSlider(12));
        Assert.Equal([10, 12, 10, 5, 5, 12], values);
    }

    [Fact]
    public void Another_range_is_no_choice_of_the_player()
    {
        ValueSelector selector = new(0, 30);
        var presenter = _game.Show<ValueSelectorPresenter>();
        _game.Do(() =>
        {
            presenter.Initialize();
            presenter.Bind(selector);
            selector.SetValue(20);
        });
        List<int> values = [];
        selector.OnChange += values.Add;
        _game.Do(() => selector.SetNewMaxValue(10));
        Assert.Equal([0], values);
    }

    [Fact]
    public void A_cover_lifts_when_the_last_of_its_pictures_is_there_or_does_not_come()
    {
        var cover = _game.Show<LoadingAnimationController>();
        TestElement[] elements = [new(), new()];
        cover.Setup(elements);
        _game.Do(() => elements[1].Finish());
        _game.Run(1);
        Assert.Single(_game.Shown<LoadingDot>().Select(dot => dot.Object.Parent).Distinct());
        _game.Do(() => elements[0].Finish());
        _game.Run(1);
        Assert.Empty(_game.Shown<LoadingDot>());
        cover.Setup();
        _game.Run(1);
        Assert.Empty(_game.Shown<LoadingDot>());
        cover.Setup(elements);
        _game.Run(4);
        Assert.Empty(_game.Shown<LoadingDot>());
    }

    sealed class TestElement : MemoryManagedElement
    {
        public void Finish() => Load(_ => Task.CompletedTask).Forget();
    }
}
