using System.Net;
using Microsoft.AspNetCore.Http;
using Newtonsoft.Json.Linq;

namespace Thornvale.Server.Rest;

/// <summary>Tells a client who it is and where to play.</summary>
public sealed class AccountReply(Tokens tokens, GameServer server)
{
    public IResult Of(Accounts.SignedIn account) => Results.Text(new JObject
    {
        ["gameserver"] = new JObject { ["group_id"] = 1, ["host"] = $"{IPAddress.Loopback}", ["ports"] = $"{server.GamePort}", ["sid"] = account.SessionId },
        ["user"] = new JObject { ["user_id"] = account.PlayerId, ["country"] = account.Country, ["login_methods"] = new JArray(account.LoginMethods) },
        ["jwt_token"] = tokens.Create(account.PlayerId),
    }.ToString(Newtonsoft.Json.Formatting.None), "application/json");
}
