using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Windows;

public sealed class ErrorPanelPresenter : PanelCanvas<ErrorPanel>
{
    [SceneField] Text _errorText = null!;
    [SceneField] GenericActionButton _continueButton = null!;

    protected override void BindModel()
    {
        var name = string.IsNullOrWhiteSpace(Model.Error.Name) ? "Unknown" : Model.Error.Name;
        _errorText.Value = $"Error: {name}\nCode: {Model.Error.Code}\nMessage: {Model.Error.Message}";
        DisposeOnUnbind(_continueButton.Subscribe(Model.ContinueAction));
        _continueButton.Setup(Model.ContinueButtonConfig);
    }

    protected override void UnbindModel() => _errorText.Value = "";
}
