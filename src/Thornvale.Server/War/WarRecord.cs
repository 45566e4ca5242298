using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Thornvale.Server.War;

/// <summary>A war from the moment when a guild signs up. Its opponent comes when the sign-up ends.</summary>
[StoredAs("WarRecord")]
public sealed class WarRecord
{
    public string Id { get; set; } = "";
    public WarPhase Phase { get; set; }
    public long PhaseEnd { get; set; }

    /// <summary>It counts for the day that ends then.</summary>
    public long DayEnds { get; set; }

    /// <summary>Afterwards only its result is remembered.</summary>
    [JsonIgnore] public bool GoesOn => Phase > WarPhase.PRE_SIGN_UP;

    /// <summary>When the war ends if people can fight for so long; 0 until it has begun.</summary>
    public long FullTime { get; set; }

    /// <summary>When somebody of either guild was there, as a server that starts again remembers it. Without people the war sleeps.</summary>
    public long LastSeen { get; set; }
    public List<WarSide> Sides { get; set; } = [];

    /// <summary>What both sides see of it.</summary>
    public GuildWarState State { get; set; } = new();

    /// <summary>Who is about to attack a squad, or does so, by the squad's id.</summary>
    public Dictionary<string, WarAttack> Attacks { get; set; } = [];

    /// <summary>When computed members attack, the earliest first.</summary>
    public List<WarPlan> Plans { get; set; } = [];

    /// <summary>How the players saw it last.</summary>
    [JsonIgnore] public JObject? Told { get; set; }

    /// <summary>When it was looked after last, and whose connections were there.</summary>
    [JsonIgnore] public (long Time, object[] Links)? Seen { get; set; }

    [JsonIgnore] public FieldStateCollection Fields => State.WarState.FieldStateCollection;
    [JsonIgnore] public TeamStateCollection Squads => State.WarState.TeamStateCollection;
    [JsonIgnore] public string[][] Connections => Core.Rules.GuildWar.WarMap.Connect((name, half) => FieldId(Sides[half], name));

    public static string FieldId(WarSide side, string field) => $"{side.GuildId}.{field}";

    public WarSide? SideOf(string guild) => Sides.Find(side => side.GuildId == guild);
    public WarSide Against(WarSide side) => Sides.Find(other => other != side)!;
    public WarSide OwnerOf(string squad) => Sides.Find(side => side.Squads.ContainsKey(squad))!;
    public GuildPointsType PointsOf(WarSide side) => State.WarState.GuildPointStateCollection.GetItem(side.GuildId)!;

    public string FieldOf(string squad) => Squads.GetItem(squad)!.UniqueFieldId;
    public bool IsHeldBy(WarSide side, string field) => Fields.GetItem(field)?.GuildCurrentOwner == side.GuildId;

    public int[] HeroesUsedBy(int player) => State.HeroesUsed.GetValueOrDefault(player)?.Used ?? [];

    /// <summary>Each hero attacks once.</summary>
    public void Use(int player, IEnumerable<int> heroes)
    {
        if (!State.HeroesUsed.TryGetValue(player, out var state)) State.HeroesUsed[player] = state = new();
        state.Used = [.. state.Used.Union(heroes)];
    }

    public bool IsFighting(int player) => Attacks.Values.Any(attack => attack.Attacker == player && attack.BattleId.Length > 0);

    /// <summary>Null when there is no such battle any more.</summary>
    public string? SquadIn(string battleId) => battleId.Length == 0 ? null : Attacks.FirstOrDefault(attack => attack.Value.BattleId == battleId).Key;

    /// <summary>Those who can be fought there.</summary>
    public IEnumerable<string> Standing(string field) =>
        Squads.Keys.Where(id => Squads.GetItem(id) is { IsDefeated: false } squad && squad.UniqueFieldId == field);

    /// <summary>Everything that has a time happens later.</summary>
    public void Postpone(long pause)
    {
        PhaseEnd += pause;
        if (FullTime > 0) FullTime += pause;
        foreach (var field in Fields.AllItems.Where(field => field.GracePeriodTimestamp > 0)) field.GracePeriodTimestamp += pause;
        foreach (var attack in Attacks.Values) attack.Until += pause;
        foreach (var plan in Plans) plan.Time += pause;
    }
}

/// <summary>A guild in a war.</summary>
public sealed class WarSide
{
    public string GuildId { get; set; } = "";
    public string Name { get; set; } = "";
    public string Banner { get; set; } = "";

    /// <summary>In the leagues, when the war began.</summary>
    public int Score { get; set; }

    /// <summary>Those who take part.</summary>
    public List<Member> Players { get; set; } = [];
    public Dictionary<string, TeamData> Squads { get; set; } = [];

    /// <summary>What each person has brought along, by user id and kind.</summary>
    public Dictionary<int, Dictionary<string, int>> Machines { get; set; } = [];

    /// <summary>Whom each person who has attacked can still send, by user id.</summary>
    public Dictionary<int, WarReserve> Reserves { get; set; } = [];

    /// <summary>How it has ended for this guild; null until then.</summary>
    public WarOutcome? Outcome { get; set; }

    public bool Has(int player) => Players.Exists(member => member.UserId == player);
}

/// <summary>The heroes whom a person can still send.</summary>
public sealed class WarReserve
{
    public int Count { get; set; }

    /// <summary>Of the least rare one.</summary>
    public CreatureRarity Rarity { get; set; }
}

public sealed class WarAttack
{
    public int Attacker { get; set; }

    /// <summary>Empty while he only prepares.</summary>
    public string BattleId { get; set; } = "";
    public long Until { get; set; }

    /// <summary>What the squad had left when the battle began.</summary>
    public int Health { get; set; }

    /// <summary>Since when a war that is decided waits only for him, who is away.</summary>
    [JsonIgnore] public long? AwaySince { get; set; }
}

public sealed class WarPlan
{
    public int Player { get; set; }
    public long Time { get; set; }
}
