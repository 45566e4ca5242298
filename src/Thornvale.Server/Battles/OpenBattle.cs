namespace Thornvale.Server.Battles;

/// <summary>What the server remembers of a player's battles.</summary>
[StoredAs("PlayerBattles")]
public sealed class PlayerBattles
{
    /// <summary>The one that the player is fighting.</summary>
    public OpenBattle? Open { get; set; }

    /// <summary>The last one that was finished: its reply may have been lost, and then the finish comes again.</summary>
    public string ClosedId { get; set; } = "";
    public string ClosedReply { get; set; } = "";

    /// <summary>Fights against others that he has left, until they are settled.</summary>
    public List<OpenBattle> Left { get; set; } = [];

    /// <summary>When he last got the energy back for one that he has left.</summary>
    public long PaidBackAt { get; set; }

    /// <summary>When taking part in a competition pays again.</summary>
    public Dictionary<string, long> NextCompetitionPrizes { get; set; } = [];
}

/// <summary>A battle between its start and its finish.</summary>
public sealed class OpenBattle
{
    public string Id { get; set; } = "";
    public BattleType Type { get; set; }
    public BattleKey Key { get; set; } = new();

    /// <summary>Where on the maps it is fought; empty for a battle that is on none.</summary>
    public string MapId { get; set; } = "";
    public string HexName { get; set; } = "";

    /// <summary>It is fought without a screen, for a ticket.</summary>
    public bool IsQuick { get; set; }

    /// <summary>The gear that is sold at once: by rarity, the stars.</summary>
    public Dictionary<CreatureRarity, List<int>> SoldGear { get; set; } = [];
    public long StartedAt { get; set; }

    /// <summary>The energy for it. Whoever has to leave it gets that back, and so it is spent at the end.</summary>
    public RewardItem? Cost { get; set; }

    public List<int> Heroes { get; set; } = [];

    /// <summary>How often each booster may still be used.</summary>
    public Dictionary<string, int> Boosters { get; set; } = [];
    public Dictionary<string, int> UsedBoosters { get; set; } = [];
    public Dictionary<KilledEnemy, int> Enemies { get; set; } = [];
    public List<BattleSpecialRule> Rules { get; set; } = [];
    public bool IsRevived { get; set; }

    /// <summary>Only for a battle against another player's team.</summary>
    public Duel? Duel { get; set; }

    /// <summary>Of a war, for a start that comes again.</summary>
    public string StartReply { get; set; } = "";

    /// <summary>Takes the energy for it.</summary>
    public void Pay(PlayerRequest player, Price price)
    {
        if (Purse.Take(player, price.CurrencyItem, price.Cost)) Cost = new() { Name = price.CurrencyItem, Amount = price.Cost };
    }

    /// <summary>Whether the player asks for the same battle again.</summary>
    public bool IsSame(OpenBattle other) =>
        (Type, Key.Id, Key.Difficulty, MapId, HexName, IsQuick, Duel?.OpponentId, Duel?.RevengedBattleId) ==
        (other.Type, other.Key.Id, other.Key.Difficulty, other.MapId, other.HexName, other.IsQuick, other.Duel?.OpponentId, other.Duel?.RevengedBattleId);
}
