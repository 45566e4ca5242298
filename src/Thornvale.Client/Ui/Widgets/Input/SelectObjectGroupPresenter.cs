using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A window to choose one of many pictures in, such as an avatar or a banner. Its owner makes the options.</summary>
public sealed class SelectObjectGroupPresenter : KitPiece
{
    [SceneField] WindowFrame _frame = null!;
    [SceneField] SceneObject _grid = null!;
    readonly List<SelectableButton> _buttons = [];
    int _currentSelected;

    public event Action<int>? ObjectClickedAction;
    public event Action? OnCloseAction;

    /// <summary>Makes the option with a number.</summary>
    public Func<int, SelectableButton> InstantiateButton { private get; set; } = _ => throw new InvalidOperationException("nobody makes the options");

    public string Title { get; set { field = value; Refresh(); } } = "";
    /// <summary>The key of a text, in place of the words.</summary>
    [TextKey] public string TitleIds { get; set { field = value; Refresh(); } } = "";

    /// <summary>Begins anew: who listened before is forgotten.</summary>
    public void Build(int numberOfOptions, int selected)
    {
        (ObjectClickedAction, OnCloseAction) = (null, null);
        Fill(numberOfOptions);
        _currentSelected = selected;
    }

    /// <summary>Takes over another number of options, and chooses again what was chosen.</summary>
    public void Refresh(int numberOfOptions)
    {
        if (_buttons.Count == numberOfOptions) return;
        Fill(numberOfOptions);
        ButtonClicked(_currentSelected);
    }

    /// <summary>Shows which one is chosen already. Nobody hears of it.</summary>
    public void Mark(int number)
    {
        ClearButtons();
        _currentSelected = number;
        _buttons[number].Mark();
    }

    public void ButtonClicked(int number)
    {
        ClearButtons();
        ObjectClickedAction?.Invoke(number);
        _currentSelected = number;
    }

    public void CloseSelectAvatarGroup()
    {
        Object.SetActive(false);
        ClearButtons();
        OnCloseAction?.Invoke();
    }

    public void ClearButtons() => _buttons.ForEach(button => button.Clear());

    public void Clean()
    {
        _buttons.ForEach(button => button.Object.Destroy());
        _buttons.Clear();
    }

    protected override void Awake()
    {
        _frame.CloseClicked += CloseSelectAvatarGroup;
        base.Awake();
    }

    protected override void Show() => (_frame.Title, _frame.TitleIds) = (Title, TitleIds);

    void Fill(int numberOfOptions)
    {
        Clean();
        for (var i = 0; i < numberOfOptions; i++)
        {
            var button = InstantiateButton(i);
            button.Object.SetParent(_grid);
            button.ButtonClicked += ButtonClicked;
            _buttons.Add(button);
        }
    }
}
