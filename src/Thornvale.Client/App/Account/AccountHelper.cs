using Thornvale.Client.Analytics;
using Thornvale.Client.Services.SignIn;
using Thornvale.Client.Services.Switches;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;
using static Thornvale.Client.Analytics.SocialEvents;

namespace Thornvale.Client.App;

/// <summary>What screens do with the player's account: link it, unlink it, delete it. Nothing else can be clicked meanwhile.</summary>
public sealed class AccountHelper(ApplicationLifeCycle lifeCycle, AccountLifeCycle accounts, UserAccount user,
    ISocialIntegrationService defaultSocial, FacebookService facebook,
    [Inject("google")] ISignInPlatform defaultPlatform, [Inject("facebook")] ISignInPlatform facebookPlatform,
    WindowStack windowStack, ApplicationQuestionWindows2 questions, ActiveFeaturesService features, AnalyticsManager analytics)
{
    /// <summary>Those that can be reached from here.</summary>
    public IEnumerable<SignInMethod> Available =>
        Enum.GetValues<SignInMethod>().Where(method => (method == SignInMethod.FACEBOOK ? facebookPlatform : defaultPlatform).Available);

    public bool IsLinked(SignInMethod method) => method == SignInMethod.FACEBOOK ? user.HasFacebookLink : user.HasDefaultSocialLink;
    public bool CanUnlink => features.IsFeatureActive(Features.SIMPLE_LOGIN_UNLINK);
    public string NameOf(SignInMethod method) => (method == SignInMethod.FACEBOOK ? facebook : defaultSocial).UserName ?? "";

    /// <returns>Whether the player has changed to another account, so that the game must begin anew.</returns>
    public async Task<Result<bool>> LogIn(SignInMethod method, bool startGame)
    {
        if (!startGame) Report(method, "connect");
        var outcome = AccountLinkResult.FAILED;
        await During(async () =>
        {
            lifeCycle.Pause();
            try { outcome = await (method == SignInMethod.FACEBOOK ? accounts.LinkFacebook(questions) : accounts.LinkDefaultSocial(questions)); }
            finally { lifeCycle.Resume(); }
            return outcome;
        });
        var (success, attempts) = (outcome >= AccountLinkResult.SUCCEEDED, outcome is AccountLinkResult.FAILED or AccountLinkResult.SUCCEEDED ? 0 : 1);
        var where = startGame ? ConnectionSource.Start : ConnectionSource.Settings;
        analytics.Send(method == SignInMethod.FACEBOOK ? analytics.SocialEvents.LinkFacebook(success, attempts, where)
            : analytics.SocialEvents.LinkSocial(defaultSocial.ServiceName, success, attempts, where));
        return outcome is AccountLinkResult.FAILED or AccountLinkResult.FAILED_TO_RESTORE
            ? new("ACCOUNT_NOT_LINKED", "error.not_linked", -1)
            : new(outcome == AccountLinkResult.RESTORED_ACCOUNT);
    }

    /// <summary>Asks before the last link goes, without which nobody finds the account again.</summary>
    public async Task<Result> LogOut(SignInMethod method)
    {
        Report(method, "log_out");
        if (!await ContinueLogout()) return Result.Ok;
        var unlinked = await During(async () =>
        {
            lifeCycle.Pause();
            try { return await (method == SignInMethod.FACEBOOK ? accounts.UnlinkFacebook() : accounts.UnlinkDefaultSocial()); }
            finally { lifeCycle.Resume(); }
        });
        if (!unlinked) return new("ACCOUNT_NOT_UNLINKED", "error.not_unlinked", -1);
        analytics.Send(method == SignInMethod.FACEBOOK ? analytics.SocialEvents.UnlinkFacebook() : analytics.SocialEvents.UnlinkSocial(defaultSocial.ServiceName));
        return Result.Ok;
    }

    public Task<Result> DeleteAccount() => During(accounts.DeleteAccount);

    /// <summary>Which button was clicked, whatever comes of it.</summary>
    void Report(SignInMethod method, string action) =>
        analytics.Send(analytics.SettingsEvents.AccountUseEvent($"{(method == SignInMethod.FACEBOOK ? "fb" : "default_social_service")}_{action}"));

    async Task<bool> ContinueLogout()
    {
        if (((bool[])[user.HasFacebookLink, user.HasDefaultSocialLink, user.HasAppleIdLink]).Count(linked => linked) > 1) return true;
        var question = ConfirmWindow2.Create(windowStack, "question.confirm_logout.title", "question.confirm_logout.message",
            ButtonConfigHelper.Quit("question.confirm_logout.confirm"), ButtonConfigHelper.Cancel("question.confirm_logout.cancel"));
        return await windowStack.Ask(question) == ConfirmWindow2.ActionType.OPTION_1;
    }

    async Task<T> During<T>(Func<Task<T>> action)
    {
        var blocker = new BlockerWindow();
        await windowStack.Push(blocker);
        try { return await action(); }
        finally { await windowStack.Close(blocker); }
    }
}
