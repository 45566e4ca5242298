namespace Thornvale.Client.Tests.Ui;

public class LayerTests
{
    readonly Layers _layers = new();

    [Fact]
    public void Overlays_return_with_their_layer_and_end_as_the_last_call_asked()
    {
        var layer = _layers.Get<ConditionalPanelManager>();
        var note = _layers.Note("note");
        layer.Bind();
        layer.Activate();
        _layers.Run(async () =>
        {
            var shown = layer.ShowOverlay(note);
            var hidden = layer.HideOverlay(note);
            var shownAgain = layer.ShowOverlay(note);
            await Task.WhenAll(shown, hidden, shownAgain);
        });
        Assert.EndsWith("note active", _layers.Happened());
        layer.Deactivate();
        layer.Unbind();
        layer.Bind();
        Assert.Equal("note inactive, note deselected, note unbound, note selected, note bound", _layers.Happened());
        _layers.Run(() => layer.HideOverlay(note));
        Assert.False(layer.IsVisible(note));
    }

    [Fact]
    public void An_overlay_arrives_also_when_its_screen_is_covered_and_uncovered_meanwhile()
    {
        var layer = _layers.Get<ConditionalPanelManager>();
        var note = _layers.Note("note");
        layer.Bind();
        _layers.Run(async () =>
        {
            var shown = layer.ShowOverlay(note);
            layer.Activate();
            layer.Deactivate();
            layer.Activate();
            await shown;
        });
        Assert.Equal("note selected, note bound, note active", _layers.Happened());
        Assert.True(layer.PresenterMap.CreatePresenter(note).Visible);
    }

    [Fact]
    public void Toasts_stack_downwards_and_leave_early_when_cleared()
    {
        var toasts = _layers.Get<ToastManager2>();
        Assert.Equal(200, toasts.CalculateOffset());
        _layers.Run(() => toasts.Show(_layers.Note("one")), .5);
        var second = toasts.CalculateOffset();
        Assert.True(second < 150, $"{second}");
        _layers.Run(toasts.ClearAll, .3);
        Assert.Equal(200, toasts.CalculateOffset());
        Assert.EndsWith("one unbound", _layers.Happened());
    }

    [Fact]
    public void Of_several_tooltips_only_the_newest_follows_the_one_on_screen()
    {
        var tips = _layers.Get<ToolTipManager2>();
        _layers.Run(() => tips.Show(_layers.Note("a")), .5);
        _layers.Run(() => tips.Show(_layers.Note("b")), 0);
        _layers.Run(() => tips.Show(_layers.Note("c")), .5);
        _layers.Run(tips.Hide, .5);
        Assert.Equal("a selected, a bound, a active, a inactive, a deselected, a unbound, c selected, c bound, c active, c inactive, c deselected, c unbound",
            _layers.Happened());
    }

    [Fact]
    public void Going_back_asks_the_highest_and_newest_handler_first()
    {
        var asked = new List<string>();
        var back = new BackButtonManager();
        back.RegisterHandler(() => { asked.Add("500"); return true; }, 500);
        var removed = back.RegisterHandler(() => { asked.Add("3000"); return false; }, 3000);
        back.RegisterHandler(() => { asked.Add("-1"); return true; }, -1);
        back.RegisterHandler(() => { asked.Add("500 newer"); return false; }, 500);
        back.BackButtonClicked();
        removed.Dispose();
        back.BackButtonClicked();
        Assert.Equal(["3000", "500 newer", "500", "500 newer", "500"], asked);
    }

    [Fact]
    public void Protected_parameters_stay()
    {
        var back = new BackButtonManager();
        back.SetActiveFeature("Heroes", "list", protectedParameters: true);
        back.SetActiveFeature("Heroes", "other");
        Assert.Equal("list", back.GetActiveParameters());
    }
}
