using Microsoft.AspNetCore.Http;

namespace Thornvale.Server.Rest;

/// <summary>
/// Keeps web pages from signing in behind the player's back: those of others name themselves as the origin, and those that have made a name
/// of theirs point to this computer ask for that name.
/// </summary>
static class HostCheck
{
    public static Task Check(HttpContext context, RequestDelegate next)
    {
        var (here, origin) = ($"{context.Request.Scheme}://{context.Request.Host}", context.Request.Headers.Origin);
        if (Uri.TryCreate(here, UriKind.Absolute, out var address) && address.IsLoopback && (origin.Count == 0 || origin == here)) return next(context);
        context.Response.StatusCode = StatusCodes.Status403Forbidden;
        return Task.CompletedTask;
    }
}
