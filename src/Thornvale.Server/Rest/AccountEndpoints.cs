using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Rest;

/// <summary>Signing in, linking a sign-in service, and leaving for good.</summary>
static class AccountEndpoints
{
    /// <summary>The member in which each service's token comes.</summary>
    static readonly Dictionary<string, string> Services = new() { ["google"] = "token_id", ["facebook"] = "access_token", ["apple_id"] = "id_token" };

    public static void MapAccounts(this IEndpointRouteBuilder app)
    {
        app = app.MapGroup("").AddEndpointFilter(async (context, next) =>
        {
            try { return await next(context); }
            catch (SqliteException e) when (e.SqliteErrorCode == Database.DiskFull) { return Results.StatusCode(StatusCodes.Status507InsufficientStorage); }
        });

        app.MapPost("/auth/installation_id", async (HttpRequest request, Accounts accounts, AccountReply reply) =>
            Installation(await Read(request)) is { } installation ? reply.Of(await accounts.SignIn(installation)) : Results.BadRequest());

        app.MapPost("/auth/link/installation_id/{service}", async (string service, HttpRequest request, Accounts accounts, AccountReply reply, Tokens tokens) =>
        {
            var body = await Read(request);
            if (Installation(body) is not { } installation || !Services.TryGetValue(service, out var member) || Text(body, member) is not { } token ||
                tokens.ReadIdentity(service, token) is not { } identity) return Results.BadRequest();
            return await accounts.Link(installation, service, identity, tokens.Read(request.Headers.Authorization)) is { } account
                ? reply.Of(account) : Results.Conflict();
        });

        app.MapPost("/auth/unlink/installation_id/{service}",
            async (string service, HttpRequest request, Accounts accounts, AccountReply reply, Tokens tokens) =>
            !Services.ContainsKey(service) ? Results.BadRequest()
            : await Owner(request, accounts, tokens) is { } player ? reply.Of(await accounts.Unlink(player, service)) : Results.Unauthorized());

        app.MapPost("/auth/delete/installation_id", async (HttpRequest request, Accounts accounts, Tokens tokens) =>
        {
            if (await Owner(request, accounts, tokens) is not { } player) return Results.Unauthorized();
            await accounts.Delete(player);
            return Results.Text("{}", "application/json");
        });

        // No outside service can be reached, so players who want to try one get a made-up person of it.
        app.MapPost("/identities/{service}", (string service, Tokens tokens) =>
        {
            var identity = Guid.NewGuid().ToString();
            return Services.ContainsKey(service)
                ? Results.Json(new { user_id = identity, id_token = tokens.CreateIdentity(service, identity) })
                : Results.NotFound();
        });

        app.MapPost("/push-notifications/add-user/{player:int}", (int player, HttpRequest request, Tokens tokens) =>
            tokens.Read(request.Headers.Authorization) == player ? Results.Text("{}", "application/json") : Results.Unauthorized());
    }

    /// <summary>The player of the installation, if the token is his.</summary>
    static async Task<int?> Owner(HttpRequest request, Accounts accounts, Tokens tokens) =>
        Installation(await Read(request)) is { } installation && accounts.PlayerOf(installation) is { } player &&
            tokens.Read(request.Headers.Authorization) == player ? player : null;

    static string? Installation(JObject? body) => Text(body, "installation_id");
    static string? Text(JObject? body, string member) => body?[member] is JValue { Value: string { Length: > 0 and <= 4096 } text } ? text : null;

    static async Task<JObject?> Read(HttpRequest request)
    {
        using var reader = new StreamReader(request.Body);
        try { return JObject.Parse(await reader.ReadToEndAsync()); }
        catch (Newtonsoft.Json.JsonException) { return null; }
    }
}
