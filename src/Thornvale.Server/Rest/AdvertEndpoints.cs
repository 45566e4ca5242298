using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Thornvale.Server.Offers;

namespace Thornvale.Server.Rest;

/// <summary>Where an advert network tells who has watched a film. The only one that exists runs on the player's computer, and has his token.</summary>
static class AdvertEndpoints
{
    public static void MapAdverts(this IEndpointRouteBuilder app) =>
        app.MapPost("/adverts/watched",
            async (Watched watched, HttpRequest request, Tokens tokens, Transactions transactions, Theatre theatre, ServerOptions options) =>
        {
            if (tokens.Read(request.Headers.Authorization) is not { } player) return Results.Unauthorized();
            if (!options.TestStore) return Results.NotFound();
            var rewarded = false;
            await transactions.Act(player, audience => rewarded = theatre.Reward(audience, watched.package_id ?? ""));
            return rewarded ? Results.Text("{}", "application/json") : Results.Conflict();
        });

    sealed record Watched(string? package_id);
}
