using System.Numerics;

namespace Thornvale.Stage;

/// <summary>
/// Brings what the player does to the objects that handle it. The window feeds it, and tests feed it the same way.
/// There is one pointer; places are in units of the world.
/// </summary>
public sealed class InputRouter
{
    /// <summary>How far the pointer may stray, in units, before a press becomes a drag.</summary>
    public const float DragDistance = 14;
    /// <summary>In seconds. The second click of a double one is not meant for what the first one has brought under the pointer.</summary>
    const double DoubleClick = .4;

    readonly Game _game;
    readonly PointerEvent _event = new();
    readonly List<SceneObject> _hovered = new(), _before = new();
    SceneObject? _pressed, _clickable, _draggable, _lastClicked;
    ILongPress? _longPress;
    Control? _control;
    bool _dragging, _canClick, _inside, _clicked;
    float _held;
    double _lastClick = -DoubleClick;
    IFocus? _focus;

    internal InputRouter(Game game) => _game = game;

    public Vector2 Position { get; private set; }
    public bool IsDown { get; private set; }
    /// <summary>How many presses have ended, also by becoming a drag.</summary>
    internal int Releases { get; private set; }
    /// <summary>The control under the pointer, while it reacts. It stands in the light, and the pointer becomes a hand.</summary>
    public Control? Pointed => !_dragging && _control is { Reacts: true } ? _control : null;

    /// <summary>Escape or the mouse's back button, when nothing that has the focus used it.</summary>
    public event Action? Back;
    /// <summary>Keys that the focus left alone.</summary>
    public event Action<KeyEvent>? KeyPressed;
    internal event Action<IFocus?>? FocusChanged;

    /// <summary>The component that gets the keyboard. A press outside its object takes the focus away.</summary>
    public IFocus? Focus
    {
        get => _focus;
        set
        {
            if (_focus == value) return;
            var old = _focus;
            _focus = value;
            FocusChanged?.Invoke(value);
            if (old != null) Try(old, static o => o.OnBlur());
        }
    }

    /// <summary>The topmost object under a point that the pointer can find.</summary>
    public SceneObject? ObjectAt(Vector2 world) => _game.Renderer.Hit(_game.ToPixels(world))?.Object;

    /// <summary>All of them, the topmost first.</summary>
    public List<SceneObject> ObjectsAt(Vector2 world)
    {
        var found = new List<SceneObject>();
        _game.Renderer.HitAll(_game.ToPixels(world), found);
        return found;
    }

    public void Move(Vector2 to)
    {
        using var entry = _game.Loop.Enter();
        _inside = true;
        _event.Delta = to - Position;
        _event.Position = Position = to;
        Hover();
        if (!IsDown || _draggable == null) return;
        if (!_dragging)
        {
            if (Vector2.Distance(to, _event.PressPosition) < DragDistance) return;
            BeginDrag();
        }
        if (_dragging) Send<IDrag>(_draggable, static (h, e) => h.OnDrag(e));
    }

    public void Down()
    {
        using var entry = _game.Loop.Enter();
        if (IsDown) return;
        IsDown = _canClick = true;
        _held = 0;
        _event.Cancelled = false;
        var isSecond = _game.Loop.UnscaledTime < _lastClick + DoubleClick && Vector2.Distance(Position, _event.PressPosition) < DragDistance;
        _event.PressPosition = _event.Position = Position;
        if (_clicked) _game.Collect(); // two clicks in one slow frame: the second one meets what the first one did
        _clicked = false;
        var target = _event.Target = ObjectAt(Position);
        if (Focus is Component f && !IsWithin(target, f.Object)) Focus = null;
        _clickable = HandlerOf<IPointerClick>(target);
        if (isSecond && _clickable != _lastClicked) _canClick = false;
        _draggable = HandlerOf<IDrag>(target);
        _longPress = HandlerOf<ILongPress>(target)?.Get<ILongPress>();
        _pressed = HandlerOf<IPointerDown>(target) ?? HandlerOf<IPointerUp>(target);
        Send<IPointerDown>(_pressed, static (h, e) => h.OnPointerDown(e));
    }

    public void Up()
    {
        using var entry = _game.Loop.Enter();
        if (!IsDown) return;
        IsDown = false;
        _event.Position = Position;
        var target = _event.Target = ObjectAt(Position);
        Release();
        if (_dragging)
        {
            Send<IDrop>(HandlerOf<IDrop>(target), static (h, e) => h.OnDrop(e));
            EndDrag(cancelled: false);
        }
        else if (_canClick && _clickable != null && HandlerOf<IPointerClick>(target) == _clickable)
        {
            _clicked = true;
            (_lastClicked, _lastClick) = (_clickable, _game.Loop.UnscaledTime);
            Send<IPointerClick>(_clickable, static (h, e) => h.OnPointerClick(e));
        }
        (_clickable, _draggable, _longPress) = (null, null, null);
    }

    /// <summary>Breaks off the press and the drag, as when the window loses the pointer.</summary>
    public void Cancel()
    {
        using var entry = _game.Loop.Enter();
        if (!IsDown) return;
        IsDown = _canClick = false;
        Release();
        if (_dragging) EndDrag(cancelled: true);
        (_clickable, _draggable, _longPress) = (null, null, null);
    }

    /// <summary>The pointer left the window.</summary>
    public void Leave()
    {
        using var entry = _game.Loop.Enter();
        _inside = false;
        Hover();
    }

    public void Wheel(Vector2 notches)
    {
        using var entry = _game.Loop.Enter();
        _event.Scroll = notches;
        _event.Position = Position;
        _event.Target = ObjectAt(Position);
        Send<IScroll>(HandlerOf<IScroll>(_event.Target), static (h, e) => h.OnScroll(e));
    }

    public void KeyDown(KeyEvent key)
    {
        using var entry = _game.Loop.Enter();
        if (_focus is { } focus)
        {
            try { if (focus.OnKey(key)) return; }
            catch (Exception e) { _game.Report(e, focus); }
        }
        if (key.Key == Key.Escape) { if (!key.Repeat) GoBack(); }
        else KeyPressed?.Invoke(key);
    }

    public void Text(string text) { if (_focus is { WantsText: true } f) Try(f, o => o.OnText(text)); }
    public void Composition(string text, int cursor) { if (_focus is { WantsText: true } f) Try(f, o => o.OnComposition(text, cursor)); }

    /// <summary>Ends a drag if one goes on, and is a step back otherwise.</summary>
    public void GoBack()
    {
        using var entry = _game.Loop.Enter();
        if (_dragging) { Cancel(); return; }
        try { Back?.Invoke(); } catch (Exception e) { _game.Report(e); }
    }

    /// <summary>For tests: a whole click on the middle of an object, as the player would do it.</summary>
    public void Click(SceneObject o)
    {
        _game.Collect(); // the object may not have found its place yet
        var box = o.Rect.Local;
        Click(o.Rect.ToWorld(box.Center));
    }

    public void Click(Vector2 world)
    {
        _game.Collect();
        Move(world);
        Down();
        Up();
    }

    /// <summary>After each frame: things moved under the pointer, and it may have been held long enough.</summary>
    internal void Tick(float unscaled)
    {
        _clicked = false;
        if (_focus is Component { ActiveAndEnabled: false }) Focus = null;
        if (_dragging && _draggable is not { Active: true }) { Cancel(); return; }
        Hover();
        if (!IsDown || _dragging || !_canClick || _longPress is not Component { ActiveAndEnabled: true }) return;
        _held += unscaled;
        if (_held < _longPress.LongPressSeconds) return;
        var handler = _longPress;
        _longPress = null;
        try { if (handler.OnLongPress(_event)) _canClick = false; } catch (Exception e) { _game.Report(e, handler); }
    }

    void BeginDrag()
    {
        _dragging = true;
        _canClick = false;
        _event.Dragged = _draggable;
        if (_pressed != _draggable) Release();
        Send<IBeginDrag>(_draggable, static (h, e) => h.OnBeginDrag(e));
    }

    void EndDrag(bool cancelled)
    {
        _event.Cancelled = cancelled;
        _dragging = false;
        Send<IEndDrag>(_draggable, static (h, e) => h.OnEndDrag(e), evenInactive: true);
        _event.Dragged = null;
    }

    void Release()
    {
        Releases++;
        var pressed = _pressed;
        _pressed = null;
        Send<IPointerUp>(pressed, static (h, e) => h.OnPointerUp(e), evenInactive: true);
    }

    /// <summary>Enter and exit go to the hit object and all above it.</summary>
    void Hover()
    {
        var target = _inside ? ObjectAt(Position) : null;
        if (target == (_hovered.Count > 0 ? _hovered[0] : null)) return;
        _before.Clear();
        _before.AddRange(_hovered);
        _hovered.Clear();
        for (var o = target; o != null; o = o.Parent) _hovered.Add(o);
        _control = ControlAt(target);
        foreach (var o in _before) if (!_hovered.Contains(o)) Send<IPointerExit>(o, static (h, e) => h.OnPointerExit(e), evenInactive: true);
        for (int i = _hovered.Count - 1; i >= 0; i--)
            if (!_before.Contains(_hovered[i])) Send<IPointerEnter>(_hovered[i], static (h, e) => h.OnPointerEnter(e));
    }

    /// <summary>What covers most of the screen is no thing to point at: a click there only goes on.</summary>
    static Control? ControlAt(SceneObject? o)
    {
        for (; o != null; o = o.Parent)
            if (o.Get<Control>() is { Enabled: true } control) return control.Rect.Size.Y < Game.Height / 2 ? control : null;
        return null;
    }

    static SceneObject? HandlerOf<T>(SceneObject? o) where T : class
    {
        for (; o != null; o = o.Parent)
            foreach (var c in o.ComponentList) if (c is T && c.ActiveAndEnabled) return o;
        return null;
    }

    static bool IsWithin(SceneObject? o, SceneObject root)
    {
        for (; o != null; o = o.Parent) if (o == root) return true;
        return false;
    }

    /// <param name="evenInactive">For what ends something: the handler heard of its beginning.</param>
    void Send<T>(SceneObject? to, Action<T, PointerEvent> call, bool evenInactive = false) where T : class
    {
        if (to is not { Destroyed: false }) return;
        for (int i = 0; i < to.ComponentList.Count; i++)
            if (to.ComponentList[i] is T handler && (evenInactive || to.ComponentList[i].ActiveAndEnabled))
                try { call(handler, _event); } catch (Exception e) { _game.Report(e, handler); }
    }

    void Try(IFocus focus, Action<IFocus> call)
    {
        using var entry = _game.Loop.Enter();
        try { call(focus); } catch (Exception e) { _game.Report(e, focus); }
    }
}
