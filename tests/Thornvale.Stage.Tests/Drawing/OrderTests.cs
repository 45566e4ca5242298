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

    [Fact]
    public void A_render_texture_shows_its_tree_elsewhere_and_nowhere_else()
    {
        var canvas = _game.Canvas();
        var stage = canvas.At("stage", 0, 0, 400, 400);
        var texture = stage.Add<RenderTexture>();
        var inside = stage.At("inside", 0, 0, 200, 400).Image(SKColors.Red);
        var view = canvas.At("view", 500, 1000, 200, 200).Add<TextureImage>();
        view.Texture = texture;
        using var host = new HeadlessHost(1080, 1920);
        host.Draw(_game);
        Assert.Equal(SKColors.Red, host[550, 1920 - 1100]);
        Assert.Equal(_game.Renderer.Background, host[650, 1920 - 1100]);
        Assert.Equal(_game.Renderer.Background, host[100, 1920 - 100]);
        inside.Color = SKColors.Blue;
        host.Draw(_game);
        host.Draw(_game);
        Assert.Equal(SKColors.Blue, host[550, 1920 - 1100]);
        host.Draw(_game);
        Assert.Empty(_game.Renderer.Damage);
    }
}
