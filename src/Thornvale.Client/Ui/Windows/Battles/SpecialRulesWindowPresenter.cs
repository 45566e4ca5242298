using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Waits for the rules, and offers to ask again when they don't come.</summary>
public abstract class SpecialRulesWindowPresenter<T> : WindowPresenter<T> where T : SpecialRulesWindow
{
    [SceneField] SceneObject _loadingIndicator = null!, _failure = null!;
    [SceneField] ActionButton _confirmButton = null!;

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_confirmButton.Subscribe(Model.ConfirmAction));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _loadingIndicator.SetActive(Model is { HasLoadedRules: false, HasFailed: false });
        _failure.SetActive(Model.HasFailed);
        _confirmButton.LabelIds = Model.HasFailed ? "battle_rules.again" : "window.button.ok";
        ShowRules();
    }

    protected abstract void ShowRules();
}
