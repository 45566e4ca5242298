using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.App;

public sealed class LogoutPanelPresenter : PanelBase<LogoutPanel>
{
    [SceneField] GreetingStage _stage = null!;

    protected override void BindModel() => DisposeOnUnbind(_stage.Setup("logout", Continue, Model.CanSignIn ? Model.SignIn : null));

    async Task Continue()
    {
        await _stage.Leave();
        if (HasModel) await Model.Continue();
    }
}
