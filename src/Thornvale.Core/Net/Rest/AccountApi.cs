namespace Thornvale.Core.Net.Rest;

/// <summary>Signing in, linking the account to a sign-in service, and deleting it. An installation names the account.</summary>
public sealed class AccountApi(RestApi rest, IUserAccount account)
{
    const string METHOD_INSTALLATION_ID = "installation_id", METHOD_FACEBOOK = "facebook", METHOD_GOOGLE_PLAY_GAMES = "google", METHOD_APPLE_ID = "apple_id";

    public Task<RestApi.Result<Account>> AuthInstallationId(string installationId, CancellationToken token) =>
        rest.SendRequest<Account>(HttpMethod.Post, $"/auth/{METHOD_INSTALLATION_ID}", Body(installationId), token: token);

    public Task<RestApi.Result<Account>> AuthLinkDefaultSocial(string installationId, IDictionary<string, object?> data, CancellationToken token) =>
        Link(METHOD_GOOGLE_PLAY_GAMES, OnlyTokenId(installationId, data), token);

    public Task<RestApi.Result<Account>> AuthUnlinkDefaultSocial(string installationId, IDictionary<string, object?> data, CancellationToken token) =>
        Unlink(METHOD_GOOGLE_PLAY_GAMES, OnlyTokenId(installationId, data), token);

    public Task<RestApi.Result<Account>> AuthLinkFacebook(string installationId, IDictionary<string, object?> data, CancellationToken token) =>
        Link(METHOD_FACEBOOK, WithInstallation(installationId, data), token);

    public Task<RestApi.Result<Account>> AuthUnlinkFacebook(string installationId, IDictionary<string, object?> data, CancellationToken token) =>
        Unlink(METHOD_FACEBOOK, WithInstallation(installationId, data), token);

    public Task<RestApi.Result<Account>> AuthLinkAppleId(string installationId, IDictionary<string, object?> data, CancellationToken token) =>
        Link(METHOD_APPLE_ID, WithInstallation(installationId, data), token);

    public Task<RestApi.Result<Account>> AuthUnlinkAppleId(string installationId, IDictionary<string, object?> data, CancellationToken token) =>
        Unlink(METHOD_APPLE_ID, WithInstallation(installationId, data), token);

    public Task<RestApi.Result<Account>> AuthDeleteInstallationId(string installationId, CancellationToken token) =>
        rest.SendRequest<Account>(HttpMethod.Post, $"/auth/delete/{METHOD_INSTALLATION_ID}", Body(installationId), account.AuthToken, token: token);

    /// <summary>The token, if there is one yet, says that the player asks while he plays.</summary>
    Task<RestApi.Result<Account>> Link(string service, object body, CancellationToken token) =>
        rest.SendRequest<Account>(HttpMethod.Post, $"/auth/link/{METHOD_INSTALLATION_ID}/{service}", body, account.AuthToken, token: token);

    Task<RestApi.Result<Account>> Unlink(string service, object body, CancellationToken token) =>
        rest.SendRequest<Account>(HttpMethod.Post, $"/auth/unlink/{METHOD_INSTALLATION_ID}/{service}", body, account.AuthToken, token: token);

    static Dictionary<string, object?> Body(string installationId) => new() { [METHOD_INSTALLATION_ID] = installationId };

    static Dictionary<string, object?> OnlyTokenId(string installationId, IDictionary<string, object?> data)
    {
        var body = Body(installationId);
        body["token_id"] = data.TryGetValue("token_id", out var id) ? id : null;
        return body;
    }

    static IDictionary<string, object?> WithInstallation(string installationId, IDictionary<string, object?> data)
    {
        data[METHOD_INSTALLATION_ID] = installationId;
        return data;
    }
}
