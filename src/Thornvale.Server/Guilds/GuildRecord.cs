using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Thornvale.Server.Company;
using Thornvale.Server.War;

namespace Thornvale.Server.Guilds;

/// <summary>A guild to which people belong. Those of computed players alone are made anew whenever somebody looks at them.</summary>
[StoredAs("GuildRecord")]
public sealed class GuildRecord
{
    /// <summary>What its members see.</summary>
    public GuildDetails Details { get; set; } = new();

    /// <summary>Up to then everything has happened that happens by itself.</summary>
    public long LivedUntil { get; set; }

    /// <summary>Who asks to join, and since when.</summary>
    public Dictionary<int, long> Requests { get; set; } = [];

    /// <summary>On how many days each person has checked in.</summary>
    public Dictionary<int, int> CheckIns { get; set; } = [];

    /// <summary>Whom people have sent away. Computed players don't come again; people must ask, also where others may just come in.</summary>
    public HashSet<int> Unwanted { get; set; } = [];
    public int LastTitanId { get; set; }
    /// <summary>The last titan whose end was told.</summary>
    public int LastFelledId { get; set; }
    public WarPast War { get; set; } = new();

    /// <summary>How its members saw it last.</summary>
    [JsonIgnore] public JObject? Told { get; set; }

    /// <summary>They have seen nothing of it yet.</summary>
    [JsonIgnore] public HashSet<int> Newcomers { get; } = [];

    [JsonIgnore] public string Id => Details.Id;
    [JsonIgnore] public IEnumerable<int> People => Details.MembersIds.Where(id => !ComputedPlayers.Has(id));
    [JsonIgnore] public IEnumerable<int> Company => Details.MembersIds.Where(ComputedPlayers.Has);

    /// <summary>A computed player leads it, and decides by simple rules.</summary>
    [JsonIgnore] public bool IsLedByCompany => ComputedPlayers.Has(Details.AdminUserId);

    /// <summary>For people there is also room where a computed player can make way.</summary>
    [JsonIgnore] public bool HasRoom => Details.MembersIds.Length < Details.MaxMembers || Company.Any(id => id != Details.AdminUserId);

    public bool IsOpenTo(int player) => Details.Type == GuildType.Open && !Unwanted.Contains(player);

    /// <summary>What strangers may see.</summary>
    [JsonIgnore]
    public GuildDetails Public => new()
    {
        Id = Id, Name = Details.Name, Description = Details.Description, Banner = Details.Banner,
        CountryCode = Details.CountryCode, Type = Details.Type, JoinConditions = Details.JoinConditions,
        MembersCount = Details.MembersIds.Length, MaxMembers = Details.MaxMembers,
        AdminUserId = Details.AdminUserId, MembersIds = Details.MembersIds, MembersDetails = Details.MembersDetails,
    };

    /// <summary>The war that its members talk about: from its planning on, until the next one is planned.</summary>
    [JsonIgnore] public string WarOfTalk => Details.WarData is { Phase: >= WarPhase.PLANNING } war ? war.CurrentWarLocationId : War.Wars.LastOrDefault("");

    public MemberDetails this[int member] => Details.MembersDetails[member];

    public int CountOf(GuildMemberRank rank) => Details.MembersDetails.Values.Count(member => member.Rank == rank);
}
