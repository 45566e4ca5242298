using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Asks the player for a language. Whoever opened it makes the game speak it.</summary>
public sealed class ChangeLanguageWindow(WindowStack windowStack) : IChanges, IQuestion<ChangeLanguageWindow.ActionType>
{
    /// <summary>Closing without a choice comes first.</summary>
    public enum ActionType { DEFAULT_CLOSE, CONFIRM }

    public event Action? OnChange;

    public string SelectedLanguage { get; set; } = "";

    public void SelectLanguage(string language)
    {
        if (language == SelectedLanguage) return;
        SelectedLanguage = language;
        OnChange?.Invoke();
    }

    public void ConfirmAction(ActionType action) => windowStack.Answer(this, action).Forget();
}
