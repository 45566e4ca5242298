using SkiaSharp;

namespace Thornvale.Stage.Tests;

public class OrderTests
{
    readonly Game _game = new();

    [Fact]
    public void Canvases_follow_their_layer_then_their_number_then_the_tree()
    {
        _game.SortingLayers.Add("Top");
        SceneObject Plate(int order, string layer, SKColor color)
        {
            var o = _game.Canvas(order);
            o.Get<Canvas>()!.SortingLayer = layer;
            o.At("plate", 0, 0, 1080, 1920).Image(color);
            return o;
        }
        Plate(5, "Top", SKColors.Red);
        Plate(9, "Default", SKColors.Green);
        var same = Plate(9, "Default", SKColors.Blue);
        var nested = same.At("nested", 0, 0, 1080, 1920);
        nested.Image(SKColors.White);
        Assert.Equal("Green Blue White Red", Order());

        nested.Add(new Canvas { SortingOrder = -1 });
        Assert.Equal("Green Blue White Red", Order()); // it does not override
        nested.Get<Canvas>()!.OverrideSorting = true;
        Assert.Equal("White Green Blue Red", Order());
        nested.Get<Canvas>()!.SortingLayer = "Top";
        same.Add(new CanvasGroup { Alpha = 0, BlocksRaycasts = false }); // still goes for a canvas that sorts itself
        Assert.Equal("Green Red", Order());
    }

    [Fact]
    public void A_group_on_a_sorted_canvas_fades_it_once()
    {
        var faded = _game.Canvas().At("faded", 0, 0, 1080, 1920);
        faded.Add(new CanvasGroup { Alpha = .5f });
        faded.Add(new Canvas { OverrideSorting = true });
        faded.Image(SKColors.Red);
        _game.Collect();
        Assert.Equal(.5f, _game.Renderer.Items[0].Alpha);
    }

    string Order()
    {
        _game.Collect();
        var names =
            new Dictionary<SKColor, string> { [SKColors.Red] = "Red", [SKColors.Green] = "Green", [SKColors.Blue] = "Blue", [SKColors.White] = "White" };
        return string.Join(" ", _game.Renderer.Items.ToArray().Select(i => names[i.Tint]));
    }
}
