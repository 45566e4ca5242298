using Thornvale.Client.Services.Arena;
using Thornvale.Client.Services.Downloads;
using Thornvale.Client.Services.SupportMail;

namespace Thornvale.Social.Profile;

/// <summary>Whose account this is, with what it is linked, and the ways out of it.</summary>
public sealed class AccountPanel(AccountHelper accounts, AccountLifeCycle lifeCycle, UserAccount user, ApplicationQuestionWindows2 questions, ApplicationStart start,
    WindowStack windowStack, Gamestate gamestate, OwnProfile player, IServerClock clock, LegalPages pages, SendEmailService mail, AnalyticsManager analytics)
    : SelectableModelBase, IProfileTab, IChanges
{
    public event Action? OnChange;

    public PlayerProfileTab Tab => PlayerProfileTab.ACCOUNT;
    public int UserId => user.UserId;
    public string Nick => gamestate.Commander.Nick;
    public ProfileInfo Player => player.Get();
    public bool CanLink => accounts.Available.Any();
    /// <summary>Nobody finds an account again that can't be linked: who leaves it loses it, and there is another button for that.</summary>
    public bool CanLeave => CanLink || !user.IsDeviceAccount;
    public bool HasSupport => Support.EMAIL.Length > 0;
    public IEnumerable<string> Links => accounts.Available.Where(accounts.IsLinked).Select(accounts.NameOf);

    public void OpenTermsOfService()
    {
        Report("terms_of_service");
        pages.OpenTermsOfService("settings");
    }

    public void OpenPrivacyPolicy()
    {
        Report("private_policy");
        pages.OpenPrivacyPolicy("settings");
    }

    public void OpenSupport()
    {
        mail.SendEmail();
        Report("Support");
    }

    public async Task LogIn()
    {
        Report("login_account");
        var changed = await windowStack.Ask(new LoginWindow(windowStack, accounts, startGame: false));
        OnChange?.Invoke();
        if (changed) start.RestartApplication();
    }

    /// <summary>An account without any link is lost with that.</summary>
    public async Task LogOut()
    {
        var isLost = user.IsDeviceAccount;
        Tell("View");
        var leaves = isLost ? await questions.GetAnswer(UserConfirmQuestion.DISCARD_ACCOUNT, CancellationToken.None)
            : await Ask("profile.logout_window", "profile.logout_window.description", ButtonConfigHelper.Default("profile.logout_window.logout_button"));
        Tell(!leaves ? "Cancel" : isLost ? "Delete" : "Change");
        if (!leaves) return;
        await lifeCycle.LogOutAndDiscardAccount();
        start.RestartApplication();

        void Tell(string action) => analytics.Send(isLost ? analytics.SocialEvents.DiscardAccount(action) : analytics.SocialEvents.ChangeAccount(action));
    }

    public async Task<Result> Delete()
    {
        var subscription = gamestate.Subscriptions.GetActiveSubscriptionId(clock.CurrentServerTime) is { } id ? gamestate.Subscriptions.GetItem(id)!.Source : "";
        var message = subscription switch { "google" => "auto_cancel_subscription", "apple" => "manual_cancel_subscription", _ => "no_subscription" };
        if (!await Ask("profile.delete_account_window", $"profile.delete_account_window.description_long.{message}",
            ButtonConfigHelper.Quit("profile.delete_account_window.confirm_button"))) return Result.Ok;
        var deleted = await accounts.DeleteAccount();
        if (deleted.Success) start.RestartApplication();
        return deleted;
    }

    async Task<bool> Ask(string key, string message, ButtonConfig confirm) => await windowStack.Ask(ConfirmWindow2.Create(windowStack, $"{key}.header", message,
        confirm, ButtonConfigHelper.Cancel("global.confirm_window.cancel"))) == ConfirmWindow2.ActionType.OPTION_1;

    void Report(string button) => analytics.Send(analytics.SettingsEvents.AccountUseEvent(button));
}
