using Newtonsoft.Json;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Client.App;

/// <summary>
/// Who plays: what the server said at the last sign-in, and what this computer knows, for each environment apart. Address and token are
/// never stored: they come anew with each sign-in.
/// </summary>
public sealed class UserAccount(SettingsStore store, GameApiConfig server, TimeProvider time, ILog log) : IUserAccount
{
    public const string _KEY_NAME_LOCAL_INFO = "LocalInfo";
    public const string _KEY_NAME_USER = "User";
    /// <summary>The installation id of this computer's own account, to which a player returns who leaves a linked one.</summary>
    public const string _KEY_NAME_DEVICE_INSTALLATION_ID = "DeviceInstallationId";

    /// <summary>With which a new player's settings begin, until the server knows him: games that start at once make one player, not two.</summary>
    const string _KEY_NAME_FIRST_INSTALLATION_ID = "FirstInstallationId";

    Account _account;
    LocalInfo _localinfo;

    /// <summary>A developer has typed the server's address.</summary>
    public bool HasCustomServerInfo => !server.IsEnvironment(server.HostName);

    /// <summary>0 when no account is known.</summary>
    public int UserId => _account.User.UserId;
    public string? Country => _account.User.Country;
    public bool Created => UserId > 0;
    public bool IsValidAccount => Created && HasInstallationId;
    /// <summary>-1 for an account that stands in for another one.</summary>
    public int AnalyticsUserId => IsDropinRedirect ? -1 : UserId;
    public bool IsDropinRedirect => _account.User.OriginalUserId > 0;
    public bool HasInstallationId => !string.IsNullOrEmpty(InstallationId);
    /// <summary>Linked to no sign-in service, so that only this computer can play it.</summary>
    public bool IsDeviceAccount => !HasFacebookLink && !HasAppleIdLink && !HasDefaultSocialLink;
    public bool HasValidAuthToken => _account.JWT?.IsValid(time) == true;
    public bool HasFacebookLink => _localinfo.HasFacebookLink;
    public bool HasAppleIdLink => _localinfo.HasAppleIdLink;
    public bool HasDefaultSocialLink => _localinfo.HasDefaultSocialLink;
    public bool DisabledDefaultSocialLink => _localinfo.DisabledDefaultSocialLink;
    public bool HasServerInfo => !string.IsNullOrEmpty(ServerInfo.Host);
    public string? AuthToken => _account.JWT?.Token;

    public string? InstallationId => _localinfo.InstallationId;
    public GameServer ServerInfo => _account.GameServer;

    public string? FirstInstallationId => store.GetString(Key(_KEY_NAME_FIRST_INSTALLATION_ID));

    public static string GenerateInstallationId() => Guid.NewGuid().ToString();

    public static void BeginSettings(string file, string spare) => SettingsStore.Begin(file, _KEY_NAME_FIRST_INSTALLATION_ID, GenerateInstallationId(), spare);

    public void Load()
    {
        store.Refresh(); // another window may have begun a new account
        if (store.GetString(Key(_KEY_NAME_LOCAL_INFO)) is { } localInfo)
        {
            if (Read<LocalInfo>(localInfo) is { } known) _localinfo = known;
            else RestoreDeviceInstallationId();
        }
        if (store.GetString(Key(_KEY_NAME_USER)) is { } user) _account.User = Read<User>(user) ?? default;
    }

    /// <summary>
    /// For developers: says where the next sign-in is, and whose. What is known of the account that was played so far stays stored with its server.
    /// </summary>
    public void ChangeTo(string host, string installationId)
    {
        server.SetHostName(host);
        (_account, _localinfo) = (default, default);
        Load();
        if (installationId == InstallationId) return; // with his links
        (_account, _localinfo) = (default, new() { InstallationId = installationId, DisabledDefaultSocialLink = true });
        Save();
    }

    /// <summary>The id of this computer's own account stays.</summary>
    public void Clear()
    {
        (_account, _localinfo) = (default, default);
        store.Delete(Key(_KEY_NAME_USER), Key(_KEY_NAME_LOCAL_INFO));
        store.Copy(); // or a damaged file would bring back an account that was left or deleted
    }

    public void Save()
    {
        // The computer's own account is its own no longer once it can be played elsewhere.
        var own = Key(_KEY_NAME_DEVICE_INSTALLATION_ID);
        if (!IsDeviceAccount)
        {
            if (InstallationId == store.GetString(own)) store.Delete(own);
        }
        else if (HasInstallationId) store.SetString(own, InstallationId!);
        store.SetString(Key(_KEY_NAME_USER), JsonConvert.SerializeObject(_account.User));
        store.SetString(Key(_KEY_NAME_LOCAL_INFO), JsonConvert.SerializeObject(_localinfo));
        store.Delete(Key(_KEY_NAME_FIRST_INSTALLATION_ID));
        store.Copy(); // nobody else knows the installation id
    }

    public void Update(Account account)
    {
        _account = account;
        Save();
    }

    public void UpdateWithInstallationId(Account account, string installationId) => Update(account, _localinfo with { InstallationId = installationId });

    public void UpdateWithInstallationIdAndSocialLink(Account account, string installationId, bool hasLink) =>
        Update(account, _localinfo with { InstallationId = installationId, HasDefaultSocialLink = hasLink, DisabledDefaultSocialLink = !hasLink });

    public void UpdateWithInstallationIdAndFacebookLink(Account account, string installationId, bool hasLink, bool disableDefaultSocial) =>
        Update(account, _localinfo with { InstallationId = installationId, HasFacebookLink = hasLink, DisabledDefaultSocialLink = disableDefaultSocial });

    public void UpdateWithInstallationIdAndAppleIdLink(Account account, string installationId, bool hasLink, bool disableDefaultSocial) =>
        Update(account, _localinfo with { InstallationId = installationId, HasAppleIdLink = hasLink, DisabledDefaultSocialLink = disableDefaultSocial });

    public void UpdateFacebookLink(bool hasLink) => Update(_account, _localinfo with { HasFacebookLink = hasLink });

    public void UpdateDefaultSocialLink(bool hasLink) =>
        Update(_account, _localinfo with { HasDefaultSocialLink = hasLink, DisabledDefaultSocialLink = !hasLink });

    public void UpdateAppleIdLink(bool hasLink) => Update(_account, _localinfo with { HasAppleIdLink = hasLink });

    /// <summary>The next sign-in is that of this computer's own account, if it has one.</summary>
    public void RestoreDeviceInstallationId()
    {
        _localinfo = new() { InstallationId = store.GetString(Key(_KEY_NAME_DEVICE_INSTALLATION_ID)), DisabledDefaultSocialLink = true };
        store.SetString(Key(_KEY_NAME_LOCAL_INFO), JsonConvert.SerializeObject(_localinfo));
        store.Copy();
    }

    void Update(Account account, LocalInfo localInfo)
    {
        _localinfo = localInfo;
        Update(account);
    }

    string Key(string name) => server.HostName == GameApiConfig.PRODUCTION ? name : $"{server.HostName}_{name}";

    /// <summary>What can't be read counts as unknown: the server tells it again.</summary>
    T? Read<T>(string json) where T : struct
    {
        try { return JsonConvert.DeserializeObject<T>(json); }
        catch (JsonException e)
        {
            log.Warn($"the stored {typeof(T).Name} can't be read", e);
            return null;
        }
    }
}
