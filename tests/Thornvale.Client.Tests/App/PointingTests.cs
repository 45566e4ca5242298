using System.Numerics;
using Autofac;

namespace Thornvale.Client.Tests.App;

/// <summary>What a lesson lifts out of the screen, and the hands and arrows that point at it.</summary>
public sealed class PointingTests : IDisposable
{
    readonly RunningGame _game = new();
    readonly SceneObject _target;

    public PointingTests()
    {
        var scene = _game.Game.NewScene("test").AddRoot(new SceneObject("canvas"));
        scene.Rect.Fill();
        scene.Add<Canvas>();
        _target = new SceneObject("target", scene);
        _target.Rect.AnchoredPosition = new(100, 200);
    }

    WidgetLayer Overlay => _game.App.Scope.Container.ResolveNamed<WidgetLayer>("WidgetOverlay");
    ObjectHighlighter2 Highlighter => _game.App.Get<ObjectHighlighter2>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_lifted_object_goes_back_to_where_it_was()
    {
        var canvas = _target.Add(new Canvas { SortingOrder = 5 });
        var inner = new SceneObject("inner", _target).Add(new Canvas { SortingOrder = 1, OverrideSorting = true });
        Highlighter.SetHighlight(_target, true, inputEnabled: true, orderOffset: 10);
        Highlighter.SetHighlight(_target, true, orderOffset: 50); // lifted already
        Assert.Equal(("Tutorial", 115, true), (canvas.SortingLayer, canvas.SortingOrder, canvas.OverrideSorting));
        Assert.Equal(("Tutorial", 111), (inner.SortingLayer, inner.SortingOrder));
        Assert.Equal([_target], Highlighter.GetHighlightedObjects());
        Highlighter.SetHighlight(_target, false);
        Assert.Equal((SortingLayers.Default, 5, false), (canvas.SortingLayer, canvas.SortingOrder, canvas.OverrideSorting));
        Assert.Equal((SortingLayers.Default, 1), (inner.SortingLayer, inner.SortingOrder));
        Assert.False(Highlighter.IsHighlighted(_target));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_what_should_be_clicked_takes_input_while_it_is_lifted(bool inputEnabled)
    {
        _target.Add(new Image());
        Highlighter.SetHighlight(_target, true, inputEnabled);
        _game.Game.Collect();
        Assert.Equal(inputEnabled, _game.Game.Input.ObjectAt(_target.Rect.Position) == _target);
        Highlighter.SetHighlight(_target, false);
        Assert.Single(_target.Components);
    }

    [Theory]
    [InlineData(null, 100, 200)]
    [InlineData(false, 110, 220)]
    [InlineData(true, 120, 240)]
    public void The_hand_taps_where_its_target_wants_it(bool? addOffset, float x, float y)
    {
        if (addOffset is { } add) _target.Add(new TutorialHandParameters { AddOffset = add, Offset = new(10, 20) });
        TutorialHandPointerHelper.ShowHand(Overlay, _target.Rect);
        var hand = Overlay.GetWidget(TutorialHandPointerHelper.POINTER)!;
        Assert.True(hand.Active);
        Assert.Equal(new Vector2(x, y), hand.Rect.AnchoredPosition);
        TutorialHandPointerHelper.HideHand(Overlay);
        Assert.False(hand.Active);
    }

    [Fact]
    public void A_drag_that_is_shown_again_begins_at_its_new_start()
    {
        var end = new SceneObject("end", _target);
        end.Rect.AnchoredPosition = new(0, 100);
        TutorialHandPointerHelper.ShowHandDrag(Overlay, _target.Rect, end.Rect);
        _game.Run(1);
        TutorialHandPointerHelper.ShowHandDrag(Overlay, end.Rect, _target.Rect);
        var hand = Overlay.GetWidget(TutorialHandPointerHelper.DRAGGER)!;
        Assert.Equal(new Vector2(100, 300), hand.Rect.AnchoredPosition);
        _game.Run(.8);
        Assert.InRange(hand.Rect.AnchoredPosition.Y, 199, 210);
    }

    [Fact]
    public void The_arrow_leaves_a_currency_together_with_the_light()
    {
        var currencies = _game.App.Get<CurrencyPanel2>();
        currencies.SetVisible([CurrencyType.COIN, CurrencyType.GOLD]);
        _game.Show<CurrencyPanelPresenter2>().Bind(currencies);
        currencies.HighlightSingleCurrency(true, CurrencyType.GOLD, arrowPointed: true);
        var arrow = Overlay.GetWidget(TutorialArrowHelper.ARROW)!;
        Assert.True(arrow.Active);
        currencies.HighlightSingleCurrency(false, CurrencyType.GOLD, arrowPointed: false);
        Assert.False(arrow.Active);
    }

    [Fact]
    public void An_overlay_without_pointers_shows_none()
    {
        var overlay = new SceneObject("overlay", _target).Add<WidgetLayer>();
        TutorialHandPointerHelper.HideHand(overlay);
        TutorialArrowHelper.HideArrow(overlay);
    }
}
