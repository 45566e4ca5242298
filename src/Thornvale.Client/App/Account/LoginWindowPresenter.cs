using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.App;

public sealed class LoginWindowPresenter : WindowPresenter<LoginWindow>
{
    /// <summary>In the order of <see cref="SignInMethod"/>.</summary>
    [SceneField] ListRow[] _rows = [];
    [SceneField] ActionButton[] _buttons = [];
    [Inject] LocalizationManager _texts = null!;

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        foreach (var (method, button) in Enum.GetValues<SignInMethod>().Zip(_buttons)) DisposeOnUnbind(button.Subscribe(() => Model.Press(method)));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        foreach (var (index, method) in Enum.GetValues<SignInMethod>().Index())
        {
            var linked = Model.Accounts.IsLinked(method);
            _rows[index].Object.SetActive(Model.Accounts.Available.Contains(method));
            _rows[index].Note = linked ? _texts.GetText("login.linked", Text.Escape(Model.Accounts.NameOf(method))) : _texts.GetText("login.not_linked");
            _buttons[index].LabelIds = linked ? "login.unlink" : "login.link";
            _buttons[index].Interactable = !linked || Model.CanUnlink;
        }
    }
}
