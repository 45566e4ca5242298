namespace Thornvale.Stage;

/// <summary>Keys that the game can name. Letters and digits are their characters, by layout.</summary>
public enum Key
{
    None, Escape, Enter, Tab, Backspace, Delete, Insert, Left, Right, Up, Down, Home, End, PageUp, PageDown, Space,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    D0, D1, D2, D3, D4, D5, D6, D7, D8, D9,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12, Backquote,
}

[Flags]
public enum Modifiers { None = 0, Shift = 1, Control = 2, Alt = 4, Command = 8 }

/// <param name="Repeat">The key is being held and the system repeats it.</param>
public readonly record struct KeyEvent(Key Key, Modifiers Modifiers = Modifiers.None, bool Repeat = false)
{
    /// <summary>Control, or the command key of a Mac: copy, paste and the like. With Alt it writes letters, such as a Polish ą.</summary>
    public bool Shortcut => (Modifiers & (Modifiers.Control | Modifiers.Command)) != 0 && !Modifiers.HasFlag(Modifiers.Alt);
}
