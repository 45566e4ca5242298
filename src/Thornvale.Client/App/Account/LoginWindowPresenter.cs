using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Downloads;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.App;

public sealed class LoginWindowPresenter : WindowPresenter<LoginWindow>
{
    const string AtStart = "login_start_game";

    /// <summary>In the order of <see cref="SignInMethod"/>.</summary>
    [SceneField] ListRow[] _rows = [];
    [SceneField] ActionButton[] _buttons = [];
    /// <summary>For whoever has not agreed to them yet.</summary>
    [SceneField] ActionButton _terms = null!, _privacy = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] LegalPages _pages = null!;
    [Inject] AnalyticsManager _analytics = null!;

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        foreach (var (method, button) in Enum.GetValues<SignInMethod>().Zip(_buttons)) DisposeOnUnbind(button.Subscribe(() => Model.Press(method)));
        DisposeOnUnbind(_terms.Subscribe(() => _pages.OpenTermsOfService(AtStart)));
        DisposeOnUnbind(_privacy.Subscribe(() => _pages.OpenPrivacyPolicy(AtStart)));
        _terms.Object.SetActive(Model.IsAtStart);
        _privacy.Object.SetActive(Model.IsAtStart);
        if (Model.IsAtStart)
        {
            _analytics.Send(_analytics.GamePreparationEvents.LoginWindow("View"));
            DisposeOnUnbind(new GenericDisposable(() => _analytics.Send(_analytics.GamePreparationEvents.LoginWindow("Close"))));
        }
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
