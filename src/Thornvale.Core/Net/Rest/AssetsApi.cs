namespace Thornvale.Core.Net.Rest;

/// <summary>Where bundles and pages are served.</summary>
public sealed class AssetsApi(RestApi rest)
{
    public sealed class AssetsPathResponse
    {
        [JsonProperty("staticserver_urls")] public List<string> StaticServerUrls { get; set; } = [];
        [JsonProperty("static_html_urls")] public List<string> StaticHtmlUrls { get; set; } = [];
        /// <summary>Follows the first address of the pages.</summary>
        [JsonProperty("help_views_path")] public string HelpViewsPath { get; set; } = "";
    }

    public Task<RestApi.Result<AssetsPathResponse>> AssetsPath(string languageCode, CancellationToken token) =>
        rest.SendRequest<AssetsPathResponse>(HttpMethod.Get, $"/assets_url?assets_language={Uri.EscapeDataString(languageCode)}", token: token);
}
