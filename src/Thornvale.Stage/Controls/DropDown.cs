namespace Thornvale.Stage;

/// <summary>
/// A button that opens a list of options. The list is an inactive object with a group inside; each option is made from the
/// item's layout file, which has a <see cref="DropDownItem"/> on its root. A click elsewhere or Escape closes it. Where there is no room
/// below, it opens upwards.
/// </summary>
public sealed class DropDown : Button, IValue<int>, IFocus
{
    [SceneField] SceneObject _list = null!;
    [SceneField] RectTransform _options = null!;
    [SceneField] Template _item = null!;
    [SceneField(Optional = true)] Text? _label = null;
    /// <summary>A list that can become longer needs a scroll view around its options.</summary>
    [SceneField] float _maxHeight = 0;
    readonly List<DropDownItem> _items = [];
    IReadOnlyList<string> _texts = [];
    int _chosen = -1, _marked;
    bool _opensUpwards;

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
    public IReadOnlyList<int> Inactive { get; set { field = value; if (IsOpen) Fill(); } } = [];
    /// <summary>The places of options where something waits.</summary>
    public IReadOnlyList<int> Notified { get; set { field = value; if (IsOpen) Fill(); } } = [];

    /// <summary>Only an option closes the list.</summary>
    public bool StaysOpen { get; set; }
    public bool IsOpen => _list.ActiveSelf;
    public event Action<int>? Changed;
    /// <summary>The player would like an option that nobody can choose.</summary>
    public event Action<int>? Refused;
    /// <summary>The list has opened, or closed.</summary>
    public event Action<bool>? Toggled;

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
        if (IsOpen) return;
        Fill();
        _list.SetActive(true);
        Place();
        BringIntoSight(_chosen);
        Game.Input.Focus = this;
        Toggled?.Invoke(true);
    }

    public void Close()
    {
        if (!IsOpen) return;
        _list.SetActive(false);
        if (Object.Scene?.Game.Input is { } input && input.Focus == this) input.Focus = null;
        Toggled?.Invoke(false);
    }

    /// <summary>For a long list, which scrolls.</summary>
    void BringIntoSight(int index)
    {
        if (_maxHeight > 0 && index >= 0) _options.Object.GetInParents<ScrollView>()?.ScrollTo(_items[index].Rect, seconds: 0);
    }

    /// <summary>Below the button, or above it.</summary>
    void Place()
    {
        var list = _list.Rect;
        if (_opensUpwards) Turn(list);
        _list.LayoutNow();
        if (_maxHeight > 0) list.SetSize(new(list.Size.X, Math.Min(_maxHeight, list.Size.Y - _options.Parent!.Size.Y + _options.Size.Y)));
        if (list.WorldBox.Y < _list.Scene!.Root.Rect.WorldBox.Y) Turn(list);
    }

    void Turn(RectTransform list)
    {
        _opensUpwards = !_opensUpwards;
        (list.AnchorMin, list.AnchorMax) = (list.AnchorMin with { Y = 1 - list.AnchorMin.Y }, list.AnchorMax with { Y = 1 - list.AnchorMax.Y });
        list.Pivot = list.Pivot with { Y = 1 - list.Pivot.Y };
        list.AnchoredPosition = list.AnchoredPosition with { Y = -list.AnchoredPosition.Y };
    }

    void Fill()
    {
        while (_items.Count < _texts.Count) _items.Add(_item.Instantiate<DropDownItem>(_options.Object));
        for (int i = 0; i < _items.Count; i++)
        {
            _items[i].Object.SetActive(i < _texts.Count);
            if (i < _texts.Count) _items[i].Show(this, i, _texts[i], i == _chosen, !Inactive.Contains(i), Notified.Contains(i));
        }
        _marked = _chosen;
    }

    internal void Choose(int index)
    {
        if (Inactive.Contains(index))
        {
            Refused?.Invoke(index);
            return;
        }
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
            case Key.Escape:
                if (!StaysOpen) Close();
                return true;
            case Key.Enter or Key.Space when _marked >= 0: Choose(_marked); return true;
            case Key.Up or Key.Down when _texts.Count > 0:
                _marked = Math.Clamp(_marked + (e.Key == Key.Down ? 1 : -1), 0, _texts.Count - 1);
                for (int i = 0; i < _texts.Count; i++) _items[i].Mark(i == _marked);
                BringIntoSight(_marked);
                return true;
            default: return false;
        }
    }
}
