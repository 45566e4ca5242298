using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.App;

public sealed class LogoutPanelPresenter : PanelBase<LogoutPanel>
{
    [SceneField] ActionButton _continueButton = null!, _loginSocialButton = null!;

    protected override void BindModel()
    {
        DisposeOnUnbind(_continueButton.Subscribe(Model.Continue));
        DisposeOnUnbind(_loginSocialButton.Subscribe(Model.SignIn));
        _loginSocialButton.Object.SetActive(Model.CanSignIn);
    }
}
