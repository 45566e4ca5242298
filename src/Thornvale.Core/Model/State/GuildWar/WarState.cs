namespace Thornvale.Core.Model.State;

public class WarState
{
    public TeamStateCollection TeamStateCollection { get; set; } = new();
    public FieldStateCollection FieldStateCollection { get; set; } = new();
    public GuildsPointStateCollection GuildPointStateCollection { get; set; } = new();
    public GuildTrapsStateCollection GuildTrapsStateCollection { get; set; } = new();

    public class UserPointsType
    {
        public int OffensePoints { get; set; }
        public int DefensePoints { get; set; }
        public int BankDonationPoints { get; set; }
        public int WarVictoryPoints { get; set; }
        public int UncappedOffensePoints { get; set; }
        public int UncappedDefensePoints { get; set; }

        /// <param name="uncapped">Also those beyond what counts for a chest.</param>
        public (int Attack, int Defense) GetPoints(bool uncapped) => uncapped ? (UncappedOffensePoints, UncappedDefensePoints) : (OffensePoints, DefensePoints);

        /// <param name="limit">A war brings no more, whatever somebody does.</param>
        public int GetTotalPointsForChest(int limit) => Math.Min(limit, OffensePoints + DefensePoints + BankDonationPoints + WarVictoryPoints);
    }
}

public class TeamStateCollection : Collection<string, TeamState>;

public class TeamState
{
    /// <summary>The health that each hero has left, by id.</summary>
    [Replaced] public Dictionary<int, int> HeroesHealth { get; set; } = [];

    /// <summary>The part of his health that a hero has left.</summary>
    public float HealthOf(GuildWarHero hero) =>
        HeroesHealth.TryGetValue(hero.Id, out var left) ? Math.Clamp((float)left / Math.Max(1, hero.CreatureData?.Health ?? left), 0, 1) : 1;

    public int WonFights { get; set; }
    public int LostFights { get; set; }
    public int WinStreak { get; set; }
    [JsonProperty("FieldId")] public string UniqueFieldId { get; set; } = "";
    public bool InBattle { get; set; }
    public bool IsEnemyTeamPreparing { get; set; }
    public bool IsDefeated { get; set; }
    public int OffenderUserId { get; set; }
    public bool IsLocked { get; set; }
    public string TrapId { get; set; } = "";
    public int UseCount { get; set; }
    public int PointsForVictory { get; set; }
}

public class FieldStateCollection : Collection<string, GuildWarFieldState>;

public class GuildWarFieldState
{
    public long GracePeriodTimestamp { get; set; }
    public string GuildBaseOwner { get; set; } = "";
    public string GuildCurrentOwner { get; set; } = "";
    public string InteractiveFieldId { get; set; } = "";
    public bool IgnorePath { get; set; }
    public bool HasAim { get; set; }
    public bool WasCaptured { get; set; }
    public FieldAimType AimType { get; set; }
}

public enum FieldAimType
{
    NONE,
    ATTACK,
    ATTACK_FIRST,
    ATTACK_SECOND,
    ATTACK_THIRD,
    WEAKEN,
    DONT_ATTACK,
}

public class GuildsPointStateCollection : Collection<string, GuildPointsType>;

public class GuildPointsType
{
    public int GuildPoints { get; set; }
    [Replaced] public Dictionary<int, WarState.UserPointsType> UsersPoints { get; set; } = [];
}

public class GuildTrapsStateCollection : Collection<string, TrapsState>;

public class TrapsState
{
    [Replaced] public Dictionary<string, TrapData> Traps { get; set; } = [];
}
