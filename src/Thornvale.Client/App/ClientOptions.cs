using System.Text.Json;
using System.Text.Json.Serialization;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Client.App;

/// <summary>What whoever publishes the game decides for all players. The program reads it from "options.json" beside its libraries, if there is one.</summary>
public sealed record ClientOptions
{
    static readonly JsonSerializerOptions Format = new()
    {
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow, // a misspelt name would change nothing, silently
    };

    public static ClientOptions Read(string file)
    {
        try { return File.Exists(file) ? JsonSerializer.Deserialize<ClientOptions>(File.ReadAllText(file), Format) ?? new() : new(); }
        catch (JsonException e) { throw new InvalidDataException($"There is a mistake in {file}: {e.Message}", e); }
    }

    /// <summary>Where the REST interface is served, HTTPS only except on this computer. Without any, the program starts a server itself.</summary>
    public string[] Servers { get; init; } = [];

    /// <summary>Where developers can play besides: addresses for "DEVELOP", "ARENA", "RELEASE" and "UE".</summary>
    public Dictionary<string, string[]> Environments { get; init; } = [];

    /// <summary>Ends when there is somebody to ask.</summary>
    [JsonIgnore]
    public Task ServerStarted { get; init; } = Task.CompletedTask;

    /// <summary>Where the program's own server listens now.</summary>
    [JsonIgnore]
    public Func<string> OwnServer { get; init; } = () => "http://127.0.0.1";

    /// <summary>The world of another player whose program runs the server, and may end at any time. Whatever else answers there then is not meant.</summary>
    [JsonIgnore]
    public Func<string?> HostWorld { get; init; } = () => null;

    /// <summary>Nobody is asked for anything, and all comes with the program: for tests and the gallery.</summary>
    [JsonIgnore]
    public bool Offline { get; init; }

    /// <summary>Where players get a new version of the game.</summary>
    public string UpdatePage { get; init; } = "";

    /// <summary>Where players find answers, and each other, while the server rests. Without an address there is no button.</summary>
    public string QuestionsPage { get; init; } = "";
    public string CommunityPage { get; init; } = "";

    /// <summary>
    /// Where players meet outside the game, by name: "discord", "twitter", "facebook", "reddit", "instagram", "youtube" and "fandom", which is a book of knowledge.
    /// </summary>
    public Dictionary<string, string> Places { get; init; } = [];

    /// <summary>Where players rate the game. Without it, they are thanked at once.</summary>
    public string StorePage { get; init; } = "";

    /// <summary>The host of the pages that lead from outside into the game. Without it, nobody can be invited to fight a posted team.</summary>
    public string InvitationHost { get; init; } = "";

    /// <summary>Where players write when they need help; without it, nothing offers to.</summary>
    public string SupportMail { get; init; } = "";

    /// <summary>
    /// Lets stand-ins on this computer take the place of the services that the game can't reach: sign-in, push messages, attribution.
    /// Without them these are not available, and the game does without.
    /// </summary>
    public bool StandIns { get; init; }

    /// <summary>Where developers collect events, over HTTPS except on this computer. Players' computers send none.</summary>
    public string? EventCollector { get; init; }

    internal GameApiConfig GameApi
    {
        get
        {
            string[] servers = [.. Servers.Select(GameApiConfig.Checked)];
            return new(() => servers.Length > 0 ? servers : [OwnServer()], Environments);
        }
    }
}
