using System.Net;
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
        var (host, origin) = (context.Request.Host, context.Request.Headers.Origin);
        if (IsOwn(host.Host) && (origin.Count == 0 || origin == $"{context.Request.Scheme}://{host}")) return next(context);
        context.Response.StatusCode = StatusCodes.Status403Forbidden;
        return Task.CompletedTask;
    }

    static bool IsOwn(string host) =>
        IPAddress.TryParse(host.Trim('[', ']'), out _) || host.Equals("localhost", StringComparison.OrdinalIgnoreCase)
            || host.Equals(Dns.GetHostName(), StringComparison.OrdinalIgnoreCase);
}
