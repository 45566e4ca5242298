using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Thornvale.Server.Rest;

/// <summary>The server's health, and the files that clients download.</summary>
static class ContentEndpoints
{
    public static void MapContent(this IEndpointRouteBuilder app, string contentFolder)
    {
        var bundles = Directory.Exists(contentFolder) ? Directory.GetFiles(contentFolder).ToDictionary(file => Path.GetFileName(file)) : [];

        var help = Directory.GetDirectories(Path.Combine(AppContext.BaseDirectory, "World", "help"))
            .ToDictionary(folder => Path.GetFileName(folder),
                folder => Directory.GetFiles(folder, "*", SearchOption.AllDirectories).ToDictionary(file => Path.GetRelativePath(folder, file).Replace('\\', '/')));
        string Language(string? wished) => wished != null && help.ContainsKey(wished) ? wished : "en";

        app.MapGet("/health", (GameServer server, Maintenance maintenance, Tokens tokens) => Results.Json(new
        {
            app_id = "thornvale", env = "local", name = "game", world = tokens.World, uptime = server.UpTime.ToString("c"),
            maintenance_mode = maintenance.IsOn, maintenance_end_timestamp = maintenance.IsOn ? maintenance.Plan.FinishTimestamp : 0,
        }, statusCode: maintenance.IsOn ? StatusCodes.Status202Accepted : StatusCodes.Status200OK));

        app.MapGet("/assets_url", (HttpRequest request) =>
        {
            var here = $"{request.Scheme}://{request.Host}";
            return Results.Json(new
            {
                staticserver_urls = new[] { $"{here}/static/" }, static_html_urls = new[] { $"{here}/pages/" },
                help_views_path = $"help/{Language(request.Query["assets_language"])}/",
            });
        });

        // As with bundles, names are looked up.
        app.MapGet("/pages/help/{language}/{**name}", (string language, string name) =>
        {
            var pages = help[Language(language)];
            return Results.File(pages.GetValueOrDefault(name) ?? pages["page_not_exists.html"], "text/html; charset=utf-8");
        });

        // The shop links to them.
        foreach (var page in (string[])["terms-of-service", "privacy-policy"])
            app.MapGet($"/{page}", (string? lang) => Results.File(help[Language(lang)][$"{page}.html"], "text/html; charset=utf-8"));

        // Every platform gets the same bundles; a client asks for the manifest by its platform and version.
        // The name is looked up, so no path leads out of the folder.
        app.MapGet("/static/AssetBundles/{version}/{platform}/{name}", (string platform, string name) =>
            bundles.TryGetValue(name.StartsWith(platform + "_", StringComparison.Ordinal) ? "manifest" : name, out var file)
                ? Results.File(file, "application/octet-stream", enableRangeProcessing: true)
                : Results.NotFound());
    }
}
