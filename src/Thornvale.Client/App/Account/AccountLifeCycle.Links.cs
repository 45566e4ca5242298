using Thornvale.Client.Services.SignIn;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Client.App;

/// <summary>What the player himself does with his account.</summary>
public sealed partial class AccountLifeCycle
{
    public Task<AccountLinkResult> LinkFacebook(IUserConfirm userConfirm) => Link(facebookService, userConfirm, UserConfirmQuestion.USE_EXISTING_FB_ACCOUNT);

    public Task<AccountLinkResult> LinkDefaultSocial(IUserConfirm userConfirm) =>
        Link(defaultSocialService, userConfirm, UserConfirmQuestion.USE_EXISTING_SOCIAL_ACCOUNT);

    public Task<AccountLinkResult> LinkAppleId(IUserConfirm userConfirm) => Link(appleIdService, userConfirm, UserConfirmQuestion.USE_EXISTING_SOCIAL_ACCOUNT);

    public Task<bool> UnlinkFacebook() => Unlink(facebookService);
    public Task<bool> UnlinkDefaultSocial() => Unlink(defaultSocialService);
    public Task<bool> UnlinkAppleId() => Unlink(appleIdService);

    /// <summary>The identity belongs to another account already: the player may change to that one.</summary>
    public async Task<AccountLinkResult> Conflict(ISocialIntegrationService service, IUserConfirm userConfirm, UserConfirmQuestion question)
    {
        var change = await userConfirm.GetAnswer(question, CancellationToken.None);
        await loop.NextFrame();
        if (!change)
        {
            service.LogOut();
            return AccountLinkResult.USER_CANCELLED;
        }
        await service.RefreshAccessToken(CancellationToken.None);
        var installationId = UserAccount.GenerateInstallationId();
        var answer = await SendLink(service, installationId);
        if (!answer.Success)
        {
            service.LogOut();
            return AccountLinkResult.FAILED_TO_RESTORE;
        }
        userAccount.Clear();
        if (service == facebookService) userAccount.UpdateWithInstallationIdAndFacebookLink(answer.Response, installationId, true, disableDefaultSocial: true);
        else if (service == appleIdService) userAccount.UpdateWithInstallationIdAndAppleIdLink(answer.Response, installationId, true, disableDefaultSocial: true);
        else userAccount.UpdateWithInstallationIdAndSocialLink(answer.Response, installationId, true);
        ResetData();
        LogoutFromOtherServices(service);
        OnAccountRestored?.Invoke();
        return AccountLinkResult.RESTORED_ACCOUNT;
    }

    public void LogoutFromOtherServices(ISocialIntegrationService? service)
    {
        foreach (var other in (ISocialIntegrationService[])[defaultSocialService, appleIdService, facebookService])
            if (other != service && other.IsLoggedIn) other.LogOut();
    }

    public void ResetData()
    {
        gamestate.Clear();
        signalBus.Fire(new OnAccountChangedSignal());
    }

    /// <summary>
    /// An account that the server did not delete is kept. This computer's installation id stays: the server begins a new account for it,
    /// and the worlds of friends still know the player by it.
    /// </summary>
    public async Task<Result> DeleteAccount()
    {
        await RenewToken();
        var answer = await accountApi.AuthDeleteInstallationId(userAccount.InstallationId!, CancellationToken.None);
        if (!answer.Success) return new("ACCOUNT_NOT_DELETED", "error.connection", answer.Code);
        await Discard(keepsInstallation: true);
        return Result.Ok;
    }

    /// <summary>The next start is that of this computer's own account, or of a new one if it was that.</summary>
    public Task LogOutAndDiscardAccount() => Discard(keepsInstallation: !userAccount.IsDeviceAccount);

    async Task Discard(bool keepsInstallation)
    {
        LogoutFromOtherServices(null);
        await Leave(() =>
        {
            userAccount.Clear();
            if (keepsInstallation) userAccount.RestoreDeviceInstallationId();
        });
        logoutManager.AccountDiscarded();
    }

    /// <summary>For developers: the next start is that of another account, perhaps on another server.</summary>
    public Task ChangeTo(string host, string installationId) => Leave(() => userAccount.ChangeTo(host, installationId));

    /// <summary>Nothing of the old session reaches the next one.</summary>
    async Task Leave(Action change)
    {
        OnAccountDiscarded?.Invoke();
        await connectionLifeCycle.ForceDisconnect(CancellationToken.None);
        change();
        ResetData();
    }

    async Task<AccountLinkResult> Link(ISocialIntegrationService service, IUserConfirm userConfirm, UserConfirmQuestion question)
    {
        if (service.IsLoggedIn) await service.RefreshAccessToken(CancellationToken.None);
        else await LogIn(service);
        if (!service.IsLoggedIn) return AccountLinkResult.FAILED;
        await RenewToken();
        var answer = await SendLink(service, userAccount.InstallationId!);
        if (answer.Success)
        {
            SetLink(service, true);
            return AccountLinkResult.SUCCEEDED;
        }
        if (answer.Conflict) return await Conflict(service, userConfirm, question);
        if (service == appleIdService && answer.BadRequest) service.LogOut();
        return AccountLinkResult.FAILED;
    }

    async Task<bool> Unlink(ISocialIntegrationService service)
    {
        if (service != facebookService) await service.RefreshAccessToken(CancellationToken.None);
        else if (!service.IsLoggedIn) await LogIn(service);
        if (service == facebookService && !service.IsLoggedIn) return false;
        await RenewToken();
        var answer = await SendUnlink(service, userAccount.InstallationId!);
        if (!answer.Success) return false;
        SetLink(service, false);
        service.LogOut();
        return true;
    }

    /// <summary>Facebook asks in a page of its own, from which the player may come back without an answer.</summary>
    async Task LogIn(ISocialIntegrationService service)
    {
        if (service != facebookService)
        {
            await service.LogIn(CancellationToken.None);
            return;
        }
        using var cancel = _cancelFacebook = new();
        try { await service.LogIn(cancel.Token); }
        finally { _cancelFacebook = null; }
    }

    /// <summary>A token lasts a day, and the game may run longer. The new one comes with a new session.</summary>
    /// <returns>Whether the server knows the player by it.</returns>
    public async Task<bool> RenewToken()
    {
        if (userAccount.HasValidAuthToken) return true;
        if (!(await SignIn(userAccount.InstallationId!, CancellationToken.None)).Success) return false;
        OnAccountRestored?.Invoke();
        return true;
    }

    void SetLink(ISocialIntegrationService service, bool linked)
    {
        if (service == facebookService) userAccount.UpdateFacebookLink(linked);
        else if (service == appleIdService) userAccount.UpdateAppleIdLink(linked);
        else userAccount.UpdateDefaultSocialLink(linked);
    }

    Task<RestApi.Result<Account>> SendLink(ISocialIntegrationService service, string installationId)
    {
        var (data, none) = (service.AccessData, CancellationToken.None);
        return service == facebookService ? accountApi.AuthLinkFacebook(installationId, data, none)
            : service == appleIdService ? accountApi.AuthLinkAppleId(installationId, data, none)
            : accountApi.AuthLinkDefaultSocial(installationId, data, none);
    }

    Task<RestApi.Result<Account>> SendUnlink(ISocialIntegrationService service, string installationId)
    {
        var (data, none) = (service.AccessData, CancellationToken.None);
        return service == facebookService ? accountApi.AuthUnlinkFacebook(installationId, data, none)
            : service == appleIdService ? accountApi.AuthUnlinkAppleId(installationId, data, none)
            : accountApi.AuthUnlinkDefaultSocial(installationId, data, none);
    }
}
