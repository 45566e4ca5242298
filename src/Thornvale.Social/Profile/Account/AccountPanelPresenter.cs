namespace Thornvale.Social.Profile;

/// <summary>The player's papers: who he is here, and below what he has agreed to.</summary>
public sealed class AccountPanelPresenter : PanelBase<AccountPanel>
{
    [SceneField] PlayerIconPresenter _player = null!;
    [SceneField] Text _nick = null!, _number = null!;
    [SceneField] ListRow _link = null!, _support = null!;
    [SceneField] ActionButton _linkButton = null!, _supportButton = null!, _logoutButton = null!, _termsButton = null!, _policyButton = null!, _deleteButton = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void BindModel()
    {
        DisposeOnUnbind(_linkButton.Subscribe(Model.LogIn));
        DisposeOnUnbind(_supportButton.Subscribe(Model.OpenSupport));
        DisposeOnUnbind(_logoutButton.Subscribe(Model.LogOut));
        DisposeOnUnbind(_deleteButton.Subscribe(Model.Delete));
        DisposeOnUnbind(_termsButton.Subscribe(Model.OpenTermsOfService));
        DisposeOnUnbind(_policyButton.Subscribe(Model.OpenPrivacyPolicy));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _player.Setup(Model.Player);
        (_nick.Value, _number.Value) = (Text.Escape(Model.Nick), _texts.GetText("profile.user_id", $"{Model.UserId}"));
        _link.Object.SetActive(Model.CanLink);
        var names = string.Join(", ", Model.Links);
        _link.Note = names.Length > 0 ? Text.Escape(names) : _texts.GetText("global.settings_window.not_logged_in");
        _logoutButton.Object.SetActive(Model.CanLeave);
        _support.Object.SetActive(Model.HasSupport);
    }
}
