namespace Thornvale.Stage;

/// <summary>
/// A button that opens a list of options. The list is an inactive object with a group inside; each option is made from the
/// item's layout file, which has a <see cref="DropDownItem"/> on its root. A click elsewhere or Escape closes it.
/// </summary>
public sealed class DropDown : Button, IValue<int>, IFocus
{
    [SceneField] SceneObject _list = null!;
    [SceneField] RectTransform _options = null!;
    [SceneField] Template _item = null!;
    [SceneField(Optional = true)] Text? _label = null;
    readonly List<DropDownItem> _items = [];
    IReadOnlyList<string> _texts = [];
    int _chosen = -1, _marked;

    /// <summary>The place of the chosen option; -1 is none.</summary>
    public int Selected
    {
        get => _chosen;
        set
        {
            if (_chosen == value) return;
            SetSilently(value);
            Changed?.Invoke(value);
        }
    }

    public IReadOnlyList<string> Options
    {
        get => _texts;
        set
        {
            _texts = value;
            SetSilently(Math.Min(_chosen, value.Count - 1));
            if (IsOpen) Fill();
        }
    }

    /// <summary>The places of options that nobody can choose.</summary>
    public IReadOnlyList<int> Inactive { get; set; } = [];

    /// <summary>Only an option closes the list.</summary>
    public bool StaysOpen { get; set; }
    public bool IsOpen => _list.ActiveSelf;
    public event Action<int>? Changed;

    public void SetSilently(int chosen)
    {
        _chosen = chosen;
        if (_label != null) _label.Value = chosen >= 0 && chosen < _texts.Count ? _texts[chosen] : "";
    }

    protected override void Awake() => _list.SetActive(false);

    protected override void OnDisable()
    {
        base.OnDisable();
        Close();
    }

    protected override void OnClick()
    {
        base.OnClick();
        if (!IsOpen) Open();
        else if (!StaysOpen) Close();
    }

    /// <summary>The option's object in the open list.</summary>
    public SceneObject GetItem(int index)
    {
        if (!IsOpen) Open();
        return _items[index].Object;
    }

    public void Open()
    {
        Fill();
        _list.SetActive(true);
        Game.Input.Focus = this;
    }

    public void Close()
    {
        _list.SetActive(false);
        if (Object.Scene?.Game.Input is { } input && input.Focus == this) input.Focus = null;
    }

    void Fill()
    {
        while (_items.Count < _texts.Count) _items.Add(_item.Instantiate<DropDownItem>(_options.Object));
        for (int i = 0; i < _items.Count; i++)
        {
            _items[i].Object.SetActive(i < _texts.Count);
            if (i < _texts.Count) _items[i].Show(this, i, _texts[i], i == _chosen, !Inactive.Contains(i));
        }
        _marked = _chosen;
    }

    internal void Choose(int index)
    {
        Close();
        Selected = index;
    }

    bool IFocus.WantsText => false;
    void IFocus.OnBlur()
    {
        if (!StaysOpen) Close();
    }

    bool IFocus.OnKey(KeyEvent e)
    {
        switch (e.Key)
        {
            case Key.Escape: Close(); return true;
            case Key.Enter or Key.Space when _marked >= 0 && !Inactive.Contains(_marked): Choose(_marked); return true;
            case Key.Up or Key.Down when _texts.Count > 0:
                _marked = Math.Clamp(_marked + (e.Key == Key.Down ? 1 : -1), 0, _texts.Count - 1);
                for (int i = 0; i < _texts.Count; i++) _items[i].Mark(i == _marked);
                return true;
            default: return false;
        }
    }
}
