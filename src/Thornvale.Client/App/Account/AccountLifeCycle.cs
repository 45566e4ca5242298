using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Push;
using Thornvale.Client.Services.SignIn;
using Thornvale.Core.Net.Rest;
using static Thornvale.Client.App.ApplicationLifeCycle;

namespace Thornvale.Client.App;

/// <summary>Signs the player in, and keeps what this computer knows of his account in line with what the server says.</summary>
public sealed partial class AccountLifeCycle(UserAccount userAccount, AccountApi accountApi, ISocialIntegrationService defaultSocialService,
    FacebookService facebookService, AppleIdService appleIdService, IFirebaseService firebaseService, ConnectionLifeCycle connectionLifeCycle,
    Gamestate gamestate, SignalBus signalBus, AnalyticsManager analytics, MainLoop loop, ILog log, LogoutManager logoutManager)
{
    /// <summary>Whoever comes back from Facebook's page without an answer has closed it.</summary>
    const double FacebookPatience = .5;

    /// <summary>Ends a Facebook sign-in that waits for the player.</summary>
    CancellationTokenSource? _cancelFacebook;

    /// <summary>The player has left his account on this computer.</summary>
    public event Action? OnAccountDiscarded;
    /// <summary>Another account or session is played from now on, so the game has to connect anew.</summary>
    public event Action? OnAccountRestored;

    /// <returns>The installation id to sign in with. A new one is stored once the server knows it.</returns>
    public string PrepareAccount()
    {
        userAccount.Load();
        if (userAccount.Created) firebaseService.SetUserId(userAccount.UserId);
        if (userAccount.HasInstallationId) return userAccount.InstallationId!;
        analytics.Send(analytics.ConnectionEvents.InstallationIdCreated());
        return userAccount.FirstInstallationId ?? UserAccount.GenerateInstallationId();
    }

    public async Task<ResultType> Initialize(string installationId, CancellationToken cancel)
    {
        var events = analytics.ConnectionEvents;
        foreach (var (service, initialized) in new (ISocialIntegrationService, Func<AnalyticsEvent>)[]
        {
            (defaultSocialService, events.DefaultSocialServiceInitialized), (facebookService, events.FacebookServiceInitialized),
            (appleIdService, events.AppleIdServiceInitialized),
        })
        {
            if (service.IsInitialized) continue;
            await service.Initialize(cancel);
            analytics.Send(initialized());
        }
        var result = await InitializeAccount(installationId, cancel);
        analytics.Send(userAccount.HasCustomServerInfo ? events.CustomServerInfoInitialized() : events.CustomServerInfoNotInitialized());
        return result;
    }

    public async Task<ResultType> InitializeAccount(string installationId, CancellationToken cancel, IProgress<float>? progress = null)
    {
        if (userAccount is { HasFacebookLink: true, HasInstallationId: false } && await RestoreFromFacebook(installationId, cancel, progress))
            return ResultType.MakeSuccess();

        Dictionary<string, object?>? accessData = null;
        if (!userAccount.DisabledDefaultSocialLink)
        {
            await defaultSocialService.LogIn(cancel);
            progress?.Report(.3f);
            if (defaultSocialService.IsLoggedIn) accessData = defaultSocialService.AccessData;
        }

        var answer = accessData != null && !userAccount.HasDefaultSocialLink
            ? await LinkAtStart(installationId, accessData, cancel, progress)
            : await SignIn(installationId, cancel);
        progress?.Report(.5f);
        if (!answer.Success) return ResultType.MakeFailure(ErrorCategory.API_ERROR, answer.Code, "error.connection");
        if (accessData == null) userAccount.UpdateDefaultSocialLink(false);
        ForgetLinksThatTheServerHasNot(answer.Response.User.LoginMethods);
        progress?.Report(1);
        return ResultType.MakeSuccess();
    }

    /// <summary>For whoever comes back to the game.</summary>
    public void CancelFacebookLock() => FixFacebookLock().Forget();

    public async Task FixFacebookLock()
    {
        await loop.Delay(FacebookPatience);
        _cancelFacebook?.Cancel();
    }

    async Task<bool> RestoreFromFacebook(string installationId, CancellationToken cancel, IProgress<float>? progress)
    {
        await LogIn(facebookService);
        progress?.Report(.1f);
        if (!facebookService.IsLoggedIn) return false;
        var answer = await accountApi.AuthLinkFacebook(installationId, facebookService.AccessData, cancel);
        progress?.Report(.2f);
        if (answer.Success) userAccount.UpdateWithInstallationIdAndFacebookLink(answer.Response, installationId, hasLink: true, disableDefaultSocial: true);
        return answer.Success;
    }

    async Task<RestApi.Result<Account>> LinkAtStart(string installationId, Dictionary<string, object?> accessData, CancellationToken cancel,
        IProgress<float>? progress)
    {
        var answer = await accountApi.AuthLinkDefaultSocial(installationId, accessData, cancel);
        progress?.Report(.5f);
        if (answer.Success) userAccount.UpdateWithInstallationIdAndSocialLink(answer.Response, installationId, hasLink: true);
        if (!answer.Conflict) return answer;
        log.Warn("Abnormal conflict during initialization!"); // nobody is asked while the game loads
        return await SignIn(installationId, cancel);
    }

    async Task<RestApi.Result<Account>> SignIn(string installationId, CancellationToken cancel)
    {
        var answer = await accountApi.AuthInstallationId(installationId, cancel);
        if (!answer.Success) return answer;
        if (gamestate.HeroId > 0 && gamestate.HeroId != answer.Response.User.UserId) ResetData();
        userAccount.UpdateWithInstallationId(answer.Response, installationId);
        return answer;
    }

    void ForgetLinksThatTheServerHasNot(string[]? loginMethods)
    {
        if (loginMethods == null) return;
        log.Info($"LoginMethods {string.Join(", ", loginMethods)}");
        if (userAccount.HasFacebookLink && !loginMethods.Contains(facebookService.ServiceName))
        {
            facebookService.LogOut();
            userAccount.UpdateFacebookLink(false);
        }
        if (userAccount.HasDefaultSocialLink && !loginMethods.Contains(defaultSocialService.ServiceName))
        {
            defaultSocialService.LogOut();
            userAccount.UpdateDefaultSocialLink(false);
        }
    }
}
