using System.Net;
using Thornvale.Core.Net;
using Thornvale.Core.Net.Rest;
using Thornvale.Core.Shared;

namespace Thornvale.Core.Tests.Net;

public class RestApiTests
{
    sealed class Answers(params (int Status, string Body)[] answers) : HttpMessageHandler
    {
        public List<string> Requests { get; } = [];

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken token)
        {
            var (status, body) = answers[Math.Min(Requests.Count, answers.Length - 1)];
            string content = request.Content == null ? "" : await request.Content.ReadAsStringAsync(token);
            Requests.Add($"{request.Method} {request.RequestUri} {content} {request.Headers.Authorization}".TrimEnd());
            return status == 0 ? throw new HttpRequestException("No way.") : new((HttpStatusCode)status) { Content = new StringContent(body) };
        }
    }

    sealed record Player(int UserId, string? AuthToken) : IUserAccount;

    static RestApi Create(Answers answers) =>
        new(new HttpClient(answers), new("https://one.example", "https://two.example"), new NetworkLog(), new DefaultReportingService(), TimeProvider.System);

    [Theory]
    [InlineData(200, "{\"staticserver_urls\":[\"x/\"]}", 200, 1)]
    [InlineData(202, "{}", 202, 1)]
    [InlineData(409, "", 409, 1)]
    [InlineData(400, "", 400, 4)]
    [InlineData(500, "", -4, 4)]
    [InlineData(200, "no JSON", -4, 4)]
    [InlineData(0, "", -4, 4)]
    public async Task Tries_go_from_address_to_address_until_an_answer_is_final(int status, string body, int code, int tries)
    {
        var answers = new Answers((status, body));
        var result = await new AssetsApi(Create(answers)).AssetsPath("de&x", CancellationToken.None);
        Assert.Equal((code, tries), (result.Code, answers.Requests.Count));
        Assert.Equal(Enumerable.Range(0, tries).Select(i => $"GET https://{(i % 2 == 0 ? "one" : "two")}.example/assets_url?assets_language=de%26x"),
            answers.Requests);
        if (result.Success) Assert.Equal(["x/"], result.Response!.StaticServerUrls);
    }

    [Fact]
    public async Task Accounts_are_named_by_their_installation()
    {
        var answers = new Answers((200, "{\"user\":{\"user_id\":5},\"gameserver\":{\"host\":\"h\",\"ports\":\"1,2\"},\"jwt_token\":\"a.eyJleHAiOjk5fQ.b\"}"));
        var api = new AccountApi(Create(answers), new Player(5, "token"));
        var account = (await api.AuthInstallationId("i", CancellationToken.None)).Response;
        Assert.Equal((5, "1,2", 99L), (account.User.UserId, account.GameServer.Ports, account.JWT!.Expires.ToUnixTimeSeconds()));
        await api.AuthUnlinkFacebook("i", new Dictionary<string, object?> { ["access_token"] = "t" }, CancellationToken.None);
        Assert.Equal([
            "POST https://one.example/auth/installation_id {\"installation_id\":\"i\"}",
            "POST https://one.example/auth/unlink/installation_id/facebook {\"access_token\":\"t\",\"installation_id\":\"i\"} Bearer token",
        ], answers.Requests);
    }

    [Fact]
    public void Plain_http_stays_on_this_computer()
    {
        Assert.Throws<ArgumentException>(() => new GameApiConfig("http://one.example"));
        Assert.Equal("http://127.0.0.1:80", new GameApiConfig("http://127.0.0.1:80/").GetHostUrl(7));
    }

    [Fact]
    public void Developers_change_to_other_environments()
    {
        var config = new GameApiConfig(() => ["https://game.example"], new Dictionary<string, string[]> { ["DEVELOP"] = ["https://one.example", "https://two.example/"] });
        Assert.Equal(["PRODUCTION", "DEVELOP"], config.Environments);
        Assert.Equal("https://game.example", config.GetHostUrl(1));
        config.SetHostName("DEVELOP");
        Assert.Equal("https://two.example", config.GetHostUrl(1));
        Assert.Throws<ArgumentException>(() => config.SetHostName("UE")); // it has no address
        Assert.Equal("DEVELOP", config.HostName);
        Assert.Throws<ArgumentException>(() => new GameApiConfig(() => [], new Dictionary<string, string[]> { ["DEVELOPER"] = ["https://one.example"] }));
    }
}
