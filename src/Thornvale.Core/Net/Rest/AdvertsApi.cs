using Thornvale.Core.Model;

namespace Thornvale.Core.Net.Rest;

/// <summary>Tells the server what an advert network would tell it.</summary>
public sealed class AdvertsApi(RestApi rest, IUserAccount account)
{
    /// <returns>Whether the server gives something for it.</returns>
    public async Task<bool> SendWatched(IReadOnlyDictionary<string, string> parameters, CancellationToken token) =>
        (await rest.SendRequest<EmptyResponse>(HttpMethod.Post, "/adverts/watched", parameters, account.AuthToken, maxTryCount: 1, token: token)).Success;
}
