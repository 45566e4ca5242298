using Thornvale.Core.Model;

namespace Thornvale.Core.Net.Rest;

/// <summary>Tells the server where to send push messages.</summary>
public sealed class FirebaseApi(RestApi rest, IUserAccount account)
{
    /// <summary>Nobody waits for the answer; a failure is only reported.</summary>
    public void SendMessagingToken(string firebaseToken, CancellationToken token) =>
        _ = rest.SendRequest<EmptyResponse>(HttpMethod.Post, $"/push-notifications/add-user/{account.UserId}",
            new Dictionary<string, string> { ["deviceId"] = firebaseToken }, account.AuthToken, token: token);
}
