namespace Thornvale.Client.Ui.Gallery;

/// <summary>A page of the gallery: every control of the engine in its states.</summary>
public sealed class ControlsGallery : Component
{
    [SceneField] Toggle _switch = null!;
    [SceneField] Slider _slider = null!;
    [SceneField] Text _sliderText = null!, _log = null!;
    [SceneField] Image _bar = null!;
    [SceneField] DropDown _dropDown = null!;
    [SceneField] TextField _name = null!;
    [SceneField] Button[] _buttons = [];
    [SceneField] DropTarget[] _slots = [];
    [SceneField] ScrollView _row = null!;
    [SceneField] RectTransform _list = null!;
    [SceneField] Template _listRow = null!;

    [Inject] LocalizationManager _texts = null!;

    protected override void Awake()
    {
        for (int i = 0; i < _buttons.Length; i++)
        {
            int number = i + 1;
            _buttons[i].Clicked += () => Say($"button {number}");
        }
        _switch.Changed += on => Say(on ? "on" : "off");
        _slider.Changed += ShowSlider;
        _slider.Value = 60;
        _dropDown.Options = [.. ((string[])["sort.by_last_used", "sort.by_power", "sort.by_name", "sort.by_color"]).Select(_texts.GetText)];
        _dropDown.SetSilently(1);
        _dropDown.Changed += i => Say(_dropDown.Options[i]);
        _name.Submitted += text => Say($"Hello, {Text.Escape(text)}!");
        foreach (var slot in _slots)
            slot.Dropped += thing =>
            {
                thing.Object.SetParent(slot.Object);
                thing.Rect.AnchoredPosition = default;
            };
        for (int i = 1; i <= 30; i++) _listRow.Instantiate<ControlsGalleryRow>(_list.Object).Title = $"{i}";
        _row.NormalizedPosition = new(0, 1);
    }

    void ShowSlider(float value)
    {
        _sliderText.Value = $"{value:0}";
        _bar.FillAmount = value / 100;
    }

    void Say(string text)
    {
        _log.Value = text;
        _log.Rect.KillTweens(complete: true);
        _log.Rect.PunchScale(.1f, .3f, 3);
    }
}

/// <summary>A row of its list.</summary>
public sealed class ControlsGalleryRow : Component
{
    [SceneField] Text _title = null!;
    public string Title { get => _title.Value; set => _title.Value = value; }
}
