using System.Numerics;
using System.Text;

namespace Thornvale.Stage;

/// <summary>
/// A field to write in. Its text is the element with id="text"; put that into a Mask, since a long line moves along.
/// Enter and a click elsewhere end the writing, Escape too. Tab goes on in the next field.
/// </summary>
public sealed class TextField : Control, IValue<string>, IFocus, IUpdate, IPointerDown, IBeginDrag, IDrag
{
    const float DoubleClick = .35f;
    [SceneField] Text _text = null!;
    [SceneField(Optional = true)] Text? _placeholder = null;
    /// <summary>Is shown while the player writes.</summary>
    [SceneField(Optional = true)] SceneObject? _focus = null;
    readonly TextEditor _editor = new();
    readonly List<Image> _marks = [];
    Image? _caret;
    string _composition = "";
    int _compositionCursor;
    double _clicked = double.NegativeInfinity, _moved;

    /// <summary>Characters; 0 is without limit.</summary>
    public int Limit { get => _editor.Limit; set => _editor.Limit = value; }
    public bool Password { get; set { field = value; Show(); } }
    /// <summary>Enter begins a new line.</summary>
    public bool Multiline
    {
        get => _editor.Multiline;
        set
        {
            _editor.Multiline = value;
            (_text.Overflow, _text.Wrap) = (!value, value);
        }
    }
    /// <summary>Enter doesn't end the writing: the next words follow.</summary>
    public bool WritesOn { get; set; }
    /// <summary>Which letters may be written.</summary>
    public Func<Rune, bool>? Accepts { get => _editor.Accepts; set => _editor.Accepts = value; }
    public bool IsFocused => Object?.Scene?.Game.Input.Focus == this;
    public string Selected => _editor.Selected;

    /// <summary>The player changed the text.</summary>
    public event Action<string>? Changed;
    /// <summary>Enter was pressed.</summary>
    public event Action<string>? Submitted;
    public event Action<string>? Ended;

    /// <summary>Setting it tells nobody.</summary>
    public string Value
    {
        get => _editor.Text;
        set
        {
            _editor.Set(value);
            Show();
        }
    }

    /// <summary>The next letter takes the place of a single line, and goes on with several.</summary>
    public void Focus()
    {
        if (!Reacts) return;
        Game.Input.Focus = this;
        if (Multiline) _editor.MoveTo(Value.Length, false); else _editor.SelectAll();
        Show();
    }

    protected override void Awake()
    {
        _text.Rich = false;
        (_text.Overflow, _text.Wrap) = (!Multiline, Multiline);
        Show();
    }

    protected override void OnDisable()
    {
        if (IsFocused) Game.Input.Focus = null;
    }

    string Shown => Password ? new string('•', _editor.Text.Length) : _editor.Text.Insert(_editor.Cursor, _composition);

    void Show()
    {
        if (_text == null) return;
        _text.Value = Shown;
        _placeholder?.Object.SetActive(_text.Value.Length == 0);
        _focus?.SetActive(IsFocused);
        if (Object.Active) _moved = Game.Loop.UnscaledTime;
    }

    void Edit(Action change)
    {
        string before = _editor.Text;
        change();
        Show();
        if (_editor.Text != before) Changed?.Invoke(_editor.Text);
    }

    bool IFocus.WantsText => true;
    void IFocus.OnText(string text) => Write(text);

    void Write(string text)
    {
        _composition = "";
        Edit(() => _editor.Insert(text));
    }

    void IFocus.OnComposition(string text, int cursor)
    {
        if (_editor.Start != _editor.End && text.Length > 0) Edit(() => _editor.Delete(-1, false));
        (_composition, _compositionCursor) = (text, Math.Clamp(cursor, 0, text.Length));
        Show();
    }

    void IFocus.OnBlur()
    {
        if (_composition.Length > 0) Write(_composition); // as far as it has come
        Show();
        _caret?.Object.SetActive(false);
        foreach (var mark in _marks) mark.Object.SetActive(false);
        Ended?.Invoke(Value);
    }

    bool IFocus.OnKey(KeyEvent e)
    {
        if (_composition.Length > 0) return true;
        bool select = e.Modifiers.HasFlag(Modifiers.Shift), word = e.Shortcut || e.Modifiers.HasFlag(Modifiers.Alt);
        switch (e.Key)
        {
            case Key.Escape: Game.Input.Focus = null; return true;
            case Key.Enter when !Multiline && Busy: return true;
            case Key.Enter when !Multiline:
                if (!WritesOn) Game.Input.Focus = null; // first: whoever hears of it may want the player to write on
                Submitted?.Invoke(Value);
                return true;
            case Key.Enter: Edit(() => _editor.Insert("\n")); return true;
            case Key.Tab: Leave(select ? -1 : 1); return true;
            case Key.Backspace: Edit(() => _editor.Delete(-1, word)); return true;
            case Key.Delete: Edit(() => _editor.Delete(1, word)); return true;
            case Key.Left: _editor.Move(-1, word, select); break;
            case Key.Right: _editor.Move(1, word, select); break;
            case Key.Up or Key.Down when Multiline:
                var (line, x) = _text.Layout.PlaceOf(_editor.Cursor);
                _editor.MoveTo(_text.Layout.IndexAt(line + (e.Key == Key.Down ? 1 : -1), x), select);
                break;
            case Key.Home: _editor.MoveTo(e.Shortcut ? 0 : Line.Start, select); break;
            case Key.End: _editor.MoveTo(e.Shortcut ? Value.Length : Line.End, select); break;
            case Key.A when e.Shortcut: _editor.SelectAll(); break;
            case Key.C or Key.X when e.Shortcut:
                if (Selected.Length > 0 && !Password) Game.Clipboard.Text = Selected;
                if (Selected.Length > 0 && e.Key == Key.X) Edit(() => _editor.Delete(-1, false));
                return true;
            case Key.V when e.Shortcut: Edit(() => _editor.Insert(Game.Clipboard.Text)); return true;
            default: return !e.Shortcut; // letters come as text and are no shortcuts of the game
        }
        Show();
        return true;
    }

    /// <summary>For the next field of the screen or the one before.</summary>
    void Leave(int step)
    {
        var window = Object.GetInParents<Canvas>(); // the screen below it reacts, too
        var fields = Object.Scene!.Root.GetAllInChildren<TextField>().FindAll(field => field.Reacts && field.Object.GetInParents<Canvas>() == window);
        int next = fields.IndexOf(this) + step;
        Game.Input.Focus = null;
        if (fields.Count > 1) fields[(next + fields.Count) % fields.Count].Focus();
    }

    /// <summary>The ends of the line with the cursor.</summary>
    (int Start, int End) Line
    {
        get
        {
            var line = _text.Layout.Lines[_text.Layout.PlaceOf(_editor.Cursor).Line];
            int end = Math.Min(line.End, Value.Length);
            return (line.Start, end < Value.Length && end > line.Start ? end - 1 : end); // before the space or break
        }
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (!Reacts) return;
        if (_composition.Length > 0) Game.Input.Focus = null; // it stays where it was begun
        Game.Input.Focus = this;
        double now = Game.Loop.UnscaledTime;
        if (now - _clicked < DoubleClick) _editor.SelectWord(IndexAt(e.Position)); else _editor.MoveTo(IndexAt(e.Position), false);
        _clicked = now;
        Show();
    }

    public void OnBeginDrag(PointerEvent e) => OnDrag(e);

    public void OnDrag(PointerEvent e)
    {
        if (!IsFocused) return;
        _editor.MoveTo(IndexAt(e.Position), true);
        Show();
    }

    int IndexAt(Vector2 world)
    {
        var at = _text.FromCorner(_text.Rect.ToLocal(world));
        int line = 0;
        while (line < _text.Layout.Lines.Count - 1 && at.Y > _text.Layout.Lines[line].Top + _text.Layout.Lines[line].Height) line++;
        return Math.Min(_text.Layout.IndexAt(line, at.X - _text.LineStart(line)), Value.Length);
    }

    Box IFocus.Caret => _caret?.Rect.WorldBox ?? Rect.WorldBox;

    /// <summary>Places cursor and selection, and keeps the cursor in view.</summary>
    public void Update(float dt)
    {
        if (!IsFocused) return;
        _caret ??= Mark("caret", Palette.Text);
        int cursor = _editor.Cursor + (_composition.Length > 0 ? _compositionCursor : 0);
        var caret = BoxOf(cursor, cursor);
        if (!Multiline) KeepInView(caret);
        Place(_caret, caret with { X = caret.X - 1.5f, W = 3 });
        // It blinks, but not while the player writes.
        _caret.Object.SetActive((Game.Loop.UnscaledTime - _moved) % 1 < .55);
        int used = 0;
        if (_composition.Length > 0)
        {
            var under = BoxOf(_editor.Cursor, _editor.Cursor + _composition.Length);
            Place(MarkAt(used++), under with { H = 3 });
        }
        else
            for (int l = 0; l < _text.Layout.Lines.Count; l++)
            {
                var line = _text.Layout.Lines[l];
                int from = Math.Max(_editor.Start, line.Start), to = Math.Min(_editor.End, line.End);
                if (from < to) Place(MarkAt(used++), BoxOf(from, to, l));
            }
        for (int i = used; i < _marks.Count; i++) _marks[i].Object.SetActive(false);
    }

    void KeepInView(Box caret)
    {
        if (_text.Rect.Parent is not { } view) return;
        float at = caret.X + _text.Rect.LocalPosition.X, left = view.Local.X, right = left + view.Size.X - 4, x = _text.Rect.AnchoredPosition.X;
        x = _text.Layout.Width <= _text.Rect.Size.X ? 0 : at < left ? x + left - at : at > right ? x + right - at : x;
        _text.Rect.AnchoredPosition = _text.Rect.AnchoredPosition with { X = x };
    }

    /// <summary>In the text's own space.</summary>
    Box BoxOf(int from, int to, int line = -1)
    {
        var layout = _text.Layout;
        var (at, x) = layout.PlaceOf(from);
        if (line < 0) line = at;
        float end = to == from ? x : to >= layout.Lines[line].End && line < layout.Lines.Count - 1 ? layout.Lines[line].Width : layout.PlaceOf(to).X;
        var corner = _text.Rect.Local;
        float top = _text.TopOf(line), height = layout.Lines[line].Height;
        return new(corner.X + _text.LineStart(line) + Math.Min(x, end), corner.Y + corner.H - top - height, Math.Abs(end - x), height);
    }

    void Place(Image image, Box box)
    {
        image.Object.SetActive(true);
        image.Rect.SizeDelta = box.Size;
        image.Rect.LocalPosition = box.Min;
    }

    Image MarkAt(int i)
    {
        if (i == _marks.Count) _marks.Add(Mark("selection", Palette.Link.WithAlpha(90)));
        return _marks[i];
    }

    Image Mark(string name, SkiaSharp.SKColor color)
    {
        var o = new SceneObject(name, _text.Object);
        o.Rect.Pivot = default;
        return o.Add(new Image { Color = color, Raycast = false });
    }
}
