namespace Thornvale.Stage;

/// <summary>Keyboard input goes first to the one component that has the focus (Game.Input.Focus): a text field, an open list.</summary>
public interface IFocus
{
    /// <summary>Whether typed text is wanted; the system then also shows its input methods.</summary>
    bool WantsText { get; }
    /// <summary>Returns true when the key was used; an Escape that nobody uses goes back.</summary>
    bool OnKey(KeyEvent e);
    void OnText(string text) { }
    /// <summary>Text that an input method is still composing; it replaces the last one and is not part of the value yet.</summary>
    void OnComposition(string text, int cursor) { }
    /// <summary>The focus went elsewhere, or a press hit another object.</summary>
    void OnBlur() { }
    /// <summary>Where the text cursor is, in units of the world, so that input methods open beside it.</summary>
    Box Caret => default;
}
