using System.Numerics;
using System.Text;

namespace Thornvale.Stage.Tests;

public class TextFieldTests
{
    readonly Game _game = new Game().WithFonts();
    readonly TextField _field;

    public TextFieldTests() => _field = Field();

    TextField Field(SceneObject? beside = null) =>
        new Templates(null, typeof(TextFieldTests).Assembly).Get("TestField").Instantiate<TextField>(beside?.Parent ?? _game.Canvas());

    /// <summary>Words are typed; "&lt;Left", "&lt;Left:Shift" are keys.</summary>
    void Type(string what)
    {
        foreach (string part in what.Split('|'))
            if (part.StartsWith('<') && (part[1..] + ":None").Split(':') is var key)
                _game.Input.KeyDown(new(Enum.Parse<Key>(key[0]), Enum.Parse<Modifiers>(key[1])));
            else _game.Input.Text(part);
    }

    [Theory]
    [InlineData("hello|<Left|<Left|y", "helylo")]
    [InlineData("hello|<Backspace|<Home|<Delete", "ell")]
    [InlineData("one two|<Left:Control|<Backspace:Control", "two")]
    [InlineData("one two|<Left:Control, Shift|x", "one x")]
    [InlineData("ab|<A:Control|<C:Control|<End|<V:Control|<V:Control", "ababab")]
    [InlineData("abc|<A:Control|<X:Control|x|<V:Control", "xabc")]
    [InlineData("s|<A:Control, Alt|ą", "są")]
    [InlineData("one\ttwo\nthree\n", "one two three")]
    [InlineData("abc|<A:Control|\n", "abc")]
    [InlineData("ae\u0301👨‍👩‍👧|<Backspace", "ae\u0301")]
    [InlineData("ae\u0301|<Left|b", "abe\u0301")]
    public void Keys_edit_the_text(string keys, string result)
    {
        _field.Focus();
        Type(keys);
        Assert.Equal(result, _field.Value);
    }

    [Theory]
    [InlineData("iiii|<Enter|iiii|<Up|x", "iiiix\niiii")]
    [InlineData("iiii|<Enter|iiii|<Home|x", "iiii\nxiiii")]
    [InlineData("iiii|<Enter|iiii|<Up|<Home|<Down|x", "iiii\nxiiii")]
    [InlineData("iiii|<Enter|iiii|<Home:Control|x|<End|y", "xiiiiy\niiii")]
    [InlineData("wwww wwww wwww|<Up|<End|x", "wwww wwwwx wwww")]
    public void Several_lines_are_walked_up_and_down(string keys, string result)
    {
        _field.Multiline = true;
        _field.Focus();
        Type(keys);
        Assert.Equal(result, _field.Value);
        _field.Focus(); // on another day
        Type("!");
        Assert.Equal(result + "!", _field.Value);
    }

    [Fact]
    public void Whoever_refuses_a_text_can_ask_for_another_one()
    {
        _field.Submitted += _ => _field.Focus();
        _field.Focus();
        Type("a|<Enter|b");
        Assert.Equal("b", _field.Value);
    }

    [Fact]
    public void Tab_goes_through_the_fields_of_a_window_and_ends_the_writing_in_a_single_one()
    {
        Field(); // of the screen below
        _field.Focus();
        Type("a|<Tab|b");
        Assert.Equal(("a", false), (_field.Value, _field.IsFocused));
        var (second, off) = (Field(_field.Object), Field(_field.Object));
        off.Interactable = false;
        _field.Focus();
        Type("<Tab|b|<Tab|c|<Tab:Shift");
        Assert.Equal(("c", "b", true), (_field.Value, second.Value, second.IsFocused));
    }

    [Fact]
    public void Length_letters_and_passwords_are_kept_to()
    {
        string copied = "";
        _field.Limit = 5;
        _field.Accepts = Rune.IsLetterOrDigit;
        _field.Focus();
        Type("a-b c|defgh");
        Assert.Equal("abcde", _field.Value);
        _field.Password = true;
        Type("<A:Control|<C:Control");
        Assert.Equal(copied, _game.Clipboard.Text);
        Assert.Equal("•••••", _field.Object.GetInChildren<Text>()!.Value);
    }

    [Fact]
    public void Composed_letters_are_shown_and_come_when_they_are_done_or_left()
    {
        var changes = new List<string>();
        _field.Changed += changes.Add;
        _field.Value = "ab";
        _field.Focus();
        Type("<Right");
        _game.Input.Composition("ni", 2);
        Assert.Equal(("abni", "ab"), (_field.Object.GetInChildren<Text>()!.Value, _field.Value));
        _game.Input.Text("你");
        Assert.Equal("ab你", Assert.Single(changes));
        _game.Input.Composition("ha", 2);
        _game.Input.Click(new Vector2(2, 40)); // the beginning of the field
        _game.Input.Composition("o", 1);
        _game.Input.Click(new Vector2(900, 900));
        Assert.Equal("oab你ha", _field.Value);
    }

    [Fact]
    public void The_pointer_sets_the_cursor_and_a_click_elsewhere_ends_it()
    {
        var ended = new List<string>();
        _field.Ended += ended.Add;
        _field.Value = "iiii wwww and much more that does not fit";
        _game.Input.Click(new Vector2(2, 40));
        Type("x");
        Assert.StartsWith("xiiii", _field.Value);
        _game.Loop.Step(1);
        _game.Input.Click(new Vector2(5, 40));
        _game.Input.Click(new Vector2(5, 40));
        Assert.Equal("xiiii", _field.Selected);
        Type("<End");
        _game.Loop.Step(.1f);
        var caret = ((IFocus)_field).Caret;
        Assert.InRange(caret.X, 350, 400); // the line moved along
        _game.Input.Click(new Vector2(900, 900));
        Assert.False(_field.IsFocused);
        Assert.Single(ended);
    }
}
