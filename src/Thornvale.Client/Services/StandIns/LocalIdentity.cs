using Newtonsoft.Json;
using Thornvale.Client.App;
using Thornvale.Client.Services.SignIn;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Client.Services.StandIns;

/// <summary>
/// Stands in for a sign-in service: one made-up person on this computer, whom the game's server vouches for. He asks nothing and
/// stays the same when the player signs out and in again, so that all that can happen to a linked account can be tried.
/// </summary>
public sealed class LocalIdentity(string service, RestApi rest, SettingsStore store, ClientOptions options) : ISignInPlatform
{
    readonly string _identityKey = $"stand_in.{service}", _signedInKey = $"stand_in.{service}.signed_in";

    sealed class Identity
    {
        [JsonProperty("user_id")] public string UserId { get; set; } = "";
        [JsonProperty("id_token")] public string Token { get; set; } = "";
    }

    public bool Available => options.StandIns;
    public SignedInUser? User => Available && store.GetBool(_signedInKey) ? Known : null;

    SignedInUser? Known => store.GetString(_identityKey) is { } json && JsonConvert.DeserializeObject<Identity>(json) is { } identity
        ? new(identity.UserId, $"Local test identity {identity.UserId[..4]}", identity.Token)
        : null;

    public async Task<SignInAnswer> SignIn(CancellationToken cancel)
    {
        if (Known == null)
        {
            var made = await rest.SendRequest<Identity>(HttpMethod.Post, $"/identities/{service}", token: cancel);
            if (!made.Success) return new(null, "error.connection");
            store.SetString(_identityKey, JsonConvert.SerializeObject(made.Response));
        }
        store.SetBool(_signedInKey, true);
        return new(User);
    }

    public void SignOut() => store.SetBool(_signedInKey, false);
}
