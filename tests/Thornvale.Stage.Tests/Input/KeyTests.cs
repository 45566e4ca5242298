using SkiaSharp;

namespace Thornvale.Stage.Tests;

public class KeyTests
{
    sealed class Field : Component, IFocus
    {
        public string Seen = "";
        public bool Open;
        public bool WantsText => true;
        public bool OnKey(KeyEvent e) { if (!Open || e.Key != Key.Escape) return false; Open = false; return true; }
        public void OnText(string text) => Seen += text;
        public void OnBlur() => Seen += "|";
    }

    [Fact]
    public void The_focus_takes_text_and_keys_first_and_what_it_leaves_goes_back()
    {
        var game = new Game();
        var o = game.Canvas().At("field", 0, 0, 100, 100);
        o.Image(SKColors.Red);
        var field = o.Add(new Field { Open = true });
        int back = 0;
        game.Input.Back += () => back++;
        game.Input.Text("lost");
        game.Input.Focus = field;
        game.Input.Text("a");
        game.Input.KeyDown(new(Key.Escape));
        Assert.Equal(0, back);
        game.Input.KeyDown(new(Key.Escape));
        Assert.Equal(1, back);
        game.Input.Click(o);
        Assert.Equal(field, game.Input.Focus);
        game.Input.Click(new System.Numerics.Vector2(500, 500));
        Assert.Null(game.Input.Focus);
        game.Input.Text("lost");
        Assert.Equal("a|", field.Seen);
    }
}
