using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Windows;

public sealed class ErrorPanelPresenter : PanelCanvas<ErrorPanel>
{
    [SceneField] Text _errorText = null!;
    [SceneField] GenericActionButton _continueButton = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void BindModel()
    {
        _errorText.Value = $"{_texts.GetTextOrWords(Model.Error.Message)}\n{Model.Error.Name} ({Model.Error.Code})";
        DisposeOnUnbind(_continueButton.Subscribe(Model.ContinueAction));
        _continueButton.Setup(Model.ContinueButtonConfig);
    }

    protected override void UnbindModel() => _errorText.Value = "";
}
