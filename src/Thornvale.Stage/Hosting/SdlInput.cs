using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Thornvale.Stage;

/// <summary>Turns the window's events into what the game's input understands.</summary>
sealed unsafe class SdlInput
{
    static readonly Dictionary<SDL_Keycode, Key> KeyOf = Keys();
    readonly SDL_Window* _window;
    readonly Game _game;
    readonly Dictionary<SDL_SystemCursor, nint> _pointers = [];
    string _composed = "", _kept = "";

    public SdlInput(SDL_Window* window, Game game)
    {
        _window = window;
        _game = game;
        game.Input.FocusChanged += OnFocusChanged;
    }

    public void Detach() => _game.Input.FocusChanged -= OnFocusChanged;

    public void Handle(in SDL_Event e)
    {
        var input = _game.Input;
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION: input.Move(ToWorld(e.motion.x, e.motion.y)); break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
                if (e.button.Button == SDLButton.SDL_BUTTON_X1) input.GoBack();
                if (e.button.Button != SDLButton.SDL_BUTTON_LEFT) break;
                input.Move(ToWorld(e.button.x, e.button.y));
                input.Down();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                if (e.button.Button != SDLButton.SDL_BUTTON_LEFT) break;
                input.Move(ToWorld(e.button.x, e.button.y));
                input.Up();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL: input.Wheel(new(e.wheel.x, e.wheel.y)); break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE: input.Leave(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                input.Cancel();
                if (_composed.Length > 0) input.Text(_composed);
                EndComposition();
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                _kept = "";
                input.KeyDown(new(KeyOf.GetValueOrDefault(e.key.key), ModifiersOf(e.key.mod), e.key.repeat));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                string text = e.text.GetText() ?? "";
                if (text != _kept) input.Text(text);
                _composed = _kept = "";
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                _composed = e.edit.GetText() ?? "";
                if (_composed.Length > 0) _kept = "";
                input.Composition(_composed, e.edit.start);
                break;
        }
    }

    /// <summary>What was being composed stays in the field that the player leaves. Some input methods forget it, others hand it over afterwards.</summary>
    void EndComposition()
    {
        if (_composed.Length > 0) (_kept, _composed) = (_composed, "");
    }

    /// <summary>The pointer becomes a hand on what can be clicked. Called in each frame, for things move under it.</summary>
    public void ShowPointer()
    {
        var shape = _game.Input.Pointed switch
        {
            null => SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT,
            TextField => SDL_SystemCursor.SDL_SYSTEM_CURSOR_TEXT,
            _ => SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER,
        };
        if (!_pointers.TryGetValue(shape, out nint pointer)) _pointers[shape] = pointer = (nint)SDL_CreateSystemCursor(shape);
        SDL_SetCursor((SDL_Cursor*)pointer);
    }

    Vector2 ToWorld(float x, float y) => _game.ToWorld(new Vector2(x, y) * SDL_GetWindowPixelDensity(_window));

    void OnFocusChanged(IFocus? focus)
    {
        SDL_StopTextInput(_window); // also between two fields: the next one begins anew
        EndComposition();
        if (focus is { WantsText: true }) SDL_StartTextInput(_window);
    }

    /// <summary>Input methods open their lists beside the text cursor, which finds its place in each frame.</summary>
    public void ShowCaret()
    {
        if (_game.Input.Focus is not { WantsText: true } focus) return;
        var box = focus.Caret;
        var corner = _game.ToPixels(new(box.X, box.Y + box.H)) / SDL_GetWindowPixelDensity(_window);
        float scale = _game.View.M11 / SDL_GetWindowPixelDensity(_window);
        var area = new SDL_Rect { x = (int)corner.X, y = (int)corner.Y, w = (int)(box.W * scale), h = (int)(box.H * scale) };
        SDL_Rect known;
        SDL_GetTextInputArea(_window, &known, null);
        if ((known.x, known.y, known.w, known.h) != (area.x, area.y, area.w, area.h)) SDL_SetTextInputArea(_window, &area, 0); // each time it tells another program
    }

    static Modifiers ModifiersOf(SDL_Keymod mod)
    {
        var m = Modifiers.None;
        if ((mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0) m |= Modifiers.Shift;
        if ((mod & SDL_Keymod.SDL_KMOD_CTRL) != 0) m |= Modifiers.Control;
        if ((mod & SDL_Keymod.SDL_KMOD_ALT) != 0) m |= Modifiers.Alt;
        if ((mod & SDL_Keymod.SDL_KMOD_GUI) != 0) m |= Modifiers.Command;
        return m;
    }

    static Dictionary<SDL_Keycode, Key> Keys()
    {
        var keys = new Dictionary<SDL_Keycode, Key>
        {
            [SDL_Keycode.SDLK_ESCAPE] = Key.Escape, [SDL_Keycode.SDLK_AC_BACK] = Key.Escape, [SDL_Keycode.SDLK_RETURN] = Key.Enter,
            [SDL_Keycode.SDLK_KP_ENTER] = Key.Enter,
            [SDL_Keycode.SDLK_TAB] = Key.Tab, [SDL_Keycode.SDLK_BACKSPACE] = Key.Backspace, [SDL_Keycode.SDLK_DELETE] = Key.Delete,
            [SDL_Keycode.SDLK_INSERT] = Key.Insert,
            [SDL_Keycode.SDLK_LEFT] = Key.Left, [SDL_Keycode.SDLK_RIGHT] = Key.Right, [SDL_Keycode.SDLK_UP] = Key.Up, [SDL_Keycode.SDLK_DOWN] = Key.Down,
            [SDL_Keycode.SDLK_HOME] = Key.Home, [SDL_Keycode.SDLK_END] = Key.End, [SDL_Keycode.SDLK_PAGEUP] = Key.PageUp,
            [SDL_Keycode.SDLK_PAGEDOWN] = Key.PageDown,
            [SDL_Keycode.SDLK_SPACE] = Key.Space, [SDL_Keycode.SDLK_GRAVE] = Key.Backquote,
        };
        for (uint i = 0; i < 26; i++) keys[(SDL_Keycode)((uint)SDL_Keycode.SDLK_A + i)] = Key.A + (int)i;
        for (uint i = 0; i < 10; i++) keys[(SDL_Keycode)((uint)SDL_Keycode.SDLK_0 + i)] = Key.D0 + (int)i;
        for (uint i = 0; i < 12; i++) keys[(SDL_Keycode)((uint)SDL_Keycode.SDLK_F1 + i)] = Key.F1 + (int)i;
        return keys;
    }
}
