using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

public sealed class InputFieldWindowPresenter : WindowPresenter<InputFieldWindow>
{
    /// <summary>A longer text gets several lines.</summary>
    const int OneLine = 40;
    const float LineHeight = 96, FewLines = 260, ManyLines = 900;

    [SceneField] LocalizableText _description = null!;
    [SceneField] SceneObject _subject = null!;
    [SceneField] PlayerIconPresenter _player = null!;
    [SceneField] TextField _inputField = null!;
    [SceneField] Text _name = null!, _note = null!, _words = null!, _lengthCounter = null!;
    [SceneField] ActionButton _cancelButton = null!, _confirmButton = null!;
    [Inject] LocalizationManager _texts = null!;

    /// <summary>A click beside the window ends the writing, and must not lose it.</summary>
    public override bool ClosesByTap => !HasModel || Model.IsUnchanged;

    protected override void Close() => Model.Cancel().Forget();

    protected override void Awake()
    {
        _cancelButton.Subscribe(() => Model.Cancel());
        _confirmButton.Subscribe(Confirm);
        _inputField.Submitted += _ => _confirmButton.Click();
        _inputField.Changed += value =>
        {
            Model.InputString = value;
            FitWords();
            ShowLength();
        };
    }

    protected override void BindModel()
    {
        base.BindModel();
        Frame.TitleIds = Model.HeaderIds;
        _description.Object.SetActive(Model.DescriptionIds.Length > 0);
        _description.SetIdsWithParams(Model.DescriptionIds, Model.DescriptionIdsParams);
        _confirmButton.LabelIds = Model.ConfirmIds;
        _subject.SetActive(Model.Subject != null);
        if (Model.Subject is var (profile, note))
        {
            _player.Setup(profile);
            (_name.Value, _note.Value) = (Text.Escape(profile.Username), note);
        }
        bool isLong = Model.MaxCharactersLimit > OneLine;
        _inputField.Multiline = isLong;
        _words.Align = isLong ? Align.TopLeft : Align.Left;
        (_inputField.Limit, _inputField.Accepts) = (Model.MaxCharactersLimit, Model.CharacterValidation);
        _lengthCounter.Object.SetActive(Model.MaxCharactersLimit > 0);
        _inputField.Interactable = true;
        _inputField.Value = Model.InputString;
        FitWords();
        ShowLength();
    }

    public override void Activate()
    {
        base.Activate();
        _inputField.Focus();
    }

    /// <summary>The window grows with several lines.</summary>
    void FitWords()
    {
        var (field, words) = (_inputField.Rect, _words.Rect);
        float needed = _words.PreferredSize(words.Size.X).Y + field.Size.Y - words.Size.Y;
        field.SizeDelta = field.SizeDelta with { Y = _inputField.Multiline ? Math.Clamp(needed, FewLines, ManyLines) : LineHeight };
    }

    void ShowLength()
    {
        _lengthCounter.Value = _texts.FormatAsScope(Model.InputString.Length, Model.MaxCharactersLimit);
        _lengthCounter.Color = Model.IsLongEnough ? Palette.TextSoft : Palette.Negative;
        _confirmButton.Off = !Model.IsLongEnough;
    }

    /// <summary>Nobody types on while the server thinks.</summary>
    async Task<Result> Confirm()
    {
        _inputField.Interactable = false;
        Result confirmed;
        try { confirmed = await Model.Confirm(); }
        finally { _inputField.Interactable = true; }
        if (HasModel) _inputField.Focus(); // for another try
        return confirmed;
    }
}
