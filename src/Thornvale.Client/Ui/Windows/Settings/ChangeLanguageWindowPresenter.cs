using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Ui.Windows;

public sealed class ChangeLanguageWindowPresenter : WindowPresenter<ChangeLanguageWindow>
{
    [SceneField] SceneObject _languages = null!;
    [SceneField] Template _languageButton = null!;
    [SceneField] ActionButton _confirm = null!, _cancel = null!;
    [Inject] LocalizationManager _texts = null!;
    readonly Dictionary<string, ToggleButton> _languageButtons = [];

    public override void Initialize()
    {
        foreach (var language in _texts.SpokenLanguages)
        {
            var button = _languageButtons[language] = _languageButton.Instantiate<ToggleButton>(_languages);
            button.Setup($"global.settings_window.language.{language}");
        }
    }

    protected override void Close() => Model.ConfirmAction(ChangeLanguageWindow.ActionType.DEFAULT_CLOSE);

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_cancel.Subscribe(Close));
        DisposeOnUnbind(_confirm.Subscribe(() => Model.ConfirmAction(ChangeLanguageWindow.ActionType.CONFIRM)));
        foreach (var (language, button) in _languageButtons) DisposeOnUnbind(button.Subscribe(() => Model.SelectLanguage(language)));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        foreach (var (language, button) in _languageButtons) button.Selected = language == Model.SelectedLanguage;
    }
}
