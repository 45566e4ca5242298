using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>One of several choices behind a button that names the current one. Going back closes the open list first.</summary>
public sealed class DropdownPresenter : Component
{
    [SceneField] DropDown _dropDown = null!;
    [SceneField] Text _title = null!;
    [SceneField] RectTransform _arrow = null!;
    [Inject] LocalizationManager _localizationManager = null!;
    [Inject] BackButtonManager _backButtonManager = null!;
    IReadOnlyList<DropdownChoice> _choices = [];
    IDisposable? _back;

    public int CurrentId => _dropDown.Selected;

    /// <param name="titleIds">The key of the words before the current choice.</param>
    /// <param name="inactiveElements">Those that cannot be taken now.</param>
    public void Setup(string titleIds, IReadOnlyList<DropdownChoice> elements, int defaultElement = 0, IReadOnlyList<int>? inactiveElements = null)
    {
        _choices = elements;
        _title.Value = titleIds.Length > 0 ? _localizationManager.GetText(titleIds) : "";
        _title.Object.SetActive(titleIds.Length > 0);
        (_dropDown.Inactive, _dropDown.Notified) = (inactiveElements ?? [], []);
        _dropDown.Options = [.. elements.Select(element => _localizationManager.GetText(element.Ids, element.Parameters))];
        _dropDown.SetSilently(Math.Clamp(defaultElement, -1, elements.Count - 1));
    }

    /// <summary>Shows another choice as the current one, and does nothing of what it stands for.</summary>
    public void SetHeadElement(int element) => _dropDown.SetSilently(element);

    /// <summary>Who has chosen what cannot be taken any more gets the default choice.</summary>
    public void UpdateInactive(IReadOnlyList<int> inactiveElements, int defaultElement)
    {
        _dropDown.Inactive = inactiveElements;
        if (!inactiveElements.Contains(CurrentId)) return;
        _dropDown.SetSilently(defaultElement);
        _choices[defaultElement].Action?.Invoke();
    }

    /// <param name="elements">Those with news.</param>
    public void SetupNotifications(IReadOnlyList<int> elements) => _dropDown.Notified = elements;

    protected override void Awake()
    {
        _dropDown.Changed += choice => _choices[choice].Action?.Invoke();
        _dropDown.Toggled += Toggle;
    }

    void Toggle(bool open)
    {
        _arrow.RotateTo(open ? 180 : 0, .2f);
        _back?.Dispose();
        _back = open ? _backButtonManager.RegisterHandler(Close, BackButtonPriority.WINDOW_STACK + 1) : null;
    }

    bool Close()
    {
        if (!_dropDown.StaysOpen) _dropDown.Close();
        return true;
    }
}

/// <param name="Ids">The key of its words.</param>
public sealed record DropdownChoice(string Ids, Action? Action = null, params string[] Parameters);
