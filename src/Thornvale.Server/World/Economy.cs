namespace Thornvale.Server.World;

/// <summary>What players earn, by economy.json: all that the configuration, which their clients know, has no place for.</summary>
public sealed class Economy
{
    /// <summary>What refills by itself.</summary>
    public Dictionary<string, Refill> Refills { get; set; } = [];
    public RoomAtFirst Room { get; set; } = new();
    public VictoryPay Victory { get; set; } = new();
    public LevelPay PlayerLevel { get; set; } = new();

    /// <summary>So many percent more experience do heroes get while an item boosts it.</summary>
    public int ExperienceBoost { get; set; }
    public StorePrices Store { get; set; } = new();
    public BattleSupplies Battles { get; set; } = new();
    public SiegeRules Sieges { get; set; } = new();

    /// <summary>What battles on a map of its own give beside the usual pay.</summary>
    public Dictionary<string, List<Find>> Finds { get; set; } = [];
    public Dictionary<CreatureRarity, float> GearRarities { get; set; } = [];
    public GearSteps GearLevels { get; set; } = new();

    /// <summary>What each awakening gives, in percent of the hero's own values.</summary>
    public Dictionary<Statistics, int> Awakening { get; set; } = [];
    public ArenaRules Arena { get; set; } = new();
    public TitanRules Titans { get; set; } = new();
    public WarRules War { get; set; } = new();

    /// <summary>What players may ask for, once each: by its category and name.</summary>
    public Dictionary<string, List<RewardItem>> Gifts { get; set; } = [];

    /// <summary>What newcomers get on their way through the lessons: by the lesson that ends, and by the hero with whom they began.</summary>
    public Dictionary<string, List<RewardItem>> FirstHour { get; set; } = [];

    /// <summary>A number that rises with a level.</summary>
    public sealed class Rising
    {
        public float Base { get; set; }
        public float PerLevel { get; set; }

        public int At(int level) => (int)(Base + PerLevel * level);
    }

    public sealed class Refill
    {
        public int Amount { get; set; }

        /// <summary>For one.</summary>
        public int Seconds { get; set; }
    }

    /// <summary>For how much a new player has room.</summary>
    public sealed class RoomAtFirst
    {
        public int Heroes { get; set; }
        public int Storage { get; set; }
        public int Gear { get; set; }
        public int Relics { get; set; }
        public int Inbox { get; set; }
    }

    /// <summary>By the level of the enemies.</summary>
    public sealed class VictoryPay
    {
        public Rising Coins { get; set; } = new();

        /// <summary>For each hero.</summary>
        public Rising Experience { get; set; } = new();

        /// <summary>The first victory over a battle gives so many times as much.</summary>
        public int FirstTimes { get; set; } = 1;
        /// <summary>Of a scroll, in the campaign.</summary>
        public float ScrollChance { get; set; }

        /// <summary>Of a piece of one.</summary>
        public float ScrollShardChance { get; set; }
        public float GearChance { get; set; }

        /// <summary>Maps that are known for their gear.</summary>
        public Dictionary<string, float> GearChances { get; set; } = [];

        /// <summary>Maps on which a first victory always brings gear.</summary>
        public HashSet<string> SureGear { get; set; } = [];

        /// <summary>What the boss of a region leaves behind when he is beaten for the first time, on each difficulty.</summary>
        public CreatureRarity BossGear { get; set; }

        /// <summary>What the first victory at a place brings besides, by the name of the place.</summary>
        public Dictionary<string, List<RewardItem>> FirstPrizes { get; set; } = [];
    }

    public sealed class LevelPay
    {
        /// <summary>The energy that leads on from a level.</summary>
        public Rising Energy { get; set; } = new() { Base = 1 };
        public int LevelsPerPrestige { get; set; } = 1;
        public List<RewardItem> Prizes { get; set; } = [];

        /// <summary>The levels that a player has had, with those before each prestige.</summary>
        public int Count(int prestige, int level) => prestige * LevelsPerPrestige + level;
    }

    /// <summary>What the store asks for its products. It is a test, and takes play money.</summary>
    public sealed class StorePrices
    {
        public string Currency { get; set; } = "";
        public string CurrencySign { get; set; } = "";

        /// <summary>The play money that everybody has for a month.</summary>
        public decimal Purse { get; set; }
        public int SubscriptionDays { get; set; } = 1;

        /// <summary>The first days of somebody who has never subscribed.</summary>
        public int TrialDays { get; set; } = 1;

        /// <summary>In a week nobody gets more of a gift than so many others can send.</summary>
        public int GivingFriends { get; set; } = 1;

        /// <summary>By the id of the package or subscription.</summary>
        public Dictionary<string, decimal> Prices { get; set; } = [];
    }

    public sealed class BattleSupplies
    {
        /// <summary>So many each day.</summary>
        public int QuickTickets { get; set; }

        /// <summary>So many more with prime.</summary>
        public int PrimeTickets { get; set; }

        /// <summary>For taking part in a competition, once a day.</summary>
        public List<RewardItem> CompetitionPrizes { get; set; } = [];

        /// <summary>Items that the player has one more of from each of these levels on.</summary>
        public Dictionary<string, int[]> Levels { get; set; } = [];
    }

    /// <summary>How battles wear out that hold a player up.</summary>
    public sealed class SiegeRules
    {
        /// <summary>The share of their health that the enemies lack after each day, and for how many days it goes on.</summary>
        public float HealthPerDay { get; set; }
        public int Days { get; set; }
    }

    /// <summary>What it takes to raise a piece of gear by a level.</summary>
    public sealed class GearSteps
    {
        /// <summary>For the first level of a piece with one star. It grows with the level and with the square of the stars.</summary>
        public int Cost { get; set; }

        /// <summary>In percent, for the step from each level to the next one.</summary>
        public int[] Chances { get; set; } = [];

        /// <summary>How much dearer a certain step is than as many tries as it takes on average.</summary>
        public float CertainTimes { get; set; } = 1;

        public int CostOf(int stars, int level) => Cost * stars * stars * (level + 1);
        public int CertainCostOf(int stars, int level) =>
            Chances[level] == 100 ? CostOf(stars, level) : (int)(CostOf(stars, level) * CertainTimes * 100 / Chances[level]);
    }

    public sealed class Find
    {
        public float Chance { get; set; } = 1;

        /// <summary>Of a piece, too, for heroes, relics, books and foods.</summary>
        public float PieceChance { get; set; }

        /// <summary>One of them: the better the higher the enemies' level when there is a step, else any.</summary>
        public List<string> Items { get; set; } = [];

        /// <summary>The level of the enemies who have the first item. Weaker ones have none.</summary>
        public int FirstLevel { get; set; }

        /// <summary>How many levels lead from an item to the next.</summary>
        public int LevelsPerItem { get; set; }
        public Rising Amount { get; set; } = new() { Base = 1 };

        /// <summary>What enemies of a level can have of it.</summary>
        public IReadOnlyList<string> At(int level) =>
            LevelsPerItem == 0 ? Items : level < FirstLevel ? [] : [Items[Math.Min((level - FirstLevel) / LevelsPerItem, Items.Count - 1)]];
    }

    /// <summary>What fights against other players are worth.</summary>
    public sealed class ArenaRules
    {
        /// <summary>What a level of the heroes is worth.</summary>
        public int PointsPerLevel { get; set; }

        /// <summary>So much below what his strongest team is worth does a player begin.</summary>
        public int Handicap { get; set; }

        /// <summary>What both sides fight for. The likelier a victory, the less it brings.</summary>
        public int Stake { get; set; }
        public Limits Gain { get; set; } = new();

        /// <summary>A defeat costs so many times what is left of the stake.</summary>
        public float LossTimes { get; set; }

        /// <summary>New opponents come free after so many hours.</summary>
        public int FreeOpponentsHours { get; set; }

        /// <summary>The break between two cycles, in seconds.</summary>
        public int Break { get; set; }

        /// <summary>One after the other; each names its text and its picture.</summary>
        public List<string> Seasons { get; set; } = [];
        public int CyclesPerSeason { get; set; } = 1;

        /// <summary>By the rank of the league, the lowest being 0.</summary>
        public Dictionary<string, Rising> CyclePrizes { get; set; } = [];
        public Dictionary<string, Rising> SeasonPrizes { get; set; } = [];

        /// <summary>For so many battles a day.</summary>
        public Dictionary<int, List<RewardItem>> DailyChests { get; set; } = [];
        public DefenceRules Defence { get; set; } = new();
    }

    public sealed class Limits
    {
        public int Least { get; set; }
        public int Most { get; set; }
    }

    /// <summary>What happens while the player is away.</summary>
    public sealed class DefenceRules
    {
        /// <summary>Between two attacks.</summary>
        public int Hours { get; set; } = 1;

        /// <summary>However long he was away.</summary>
        public int MostAttacks { get; set; }
        public int Gain { get; set; }
        public int Loss { get; set; }

        /// <summary>So long can a lost one be avenged.</summary>
        public int RevengeHours { get; set; }
    }

    /// <summary>The titans that guilds fight.</summary>
    public sealed class TitanRules
    {
        /// <summary>From the first rank, which is 0.</summary>
        public int Ranks { get; set; } = 1;

        /// <summary>By the rank.</summary>
        public Rising Level { get; set; } = new() { Base = 1 };

        /// <summary>A whole guild fights it: it has so many times the health of others of its level.</summary>
        public int HealthTimes { get; set; } = 1;

        /// <summary>What a member's own damage brings, and what the damage of all. The best chest is the first one.</summary>
        public List<TitanChest> OwnChests { get; set; } = [];
        public List<TitanChest> GuildChests { get; set; } = [];
    }

    public sealed class TitanChest
    {
        /// <summary>From so many percent of the titan's health on.</summary>
        public int Percent { get; set; }

        /// <summary>By the rank.</summary>
        public Dictionary<string, Rising> Prizes { get; set; } = [];
    }

    /// <summary>The wars of guilds. Times are in seconds.</summary>
    public sealed class WarRules
    {
        /// <summary>How long each part of a war takes, beginning when the guild has signed up.</summary>
        public int PostSignUp { get; set; }
        public int Preparation { get; set; }
        public int Planning { get; set; }
        public int War { get; set; }
        public int Finished { get; set; }
        public int WarsPerDay { get; set; }

        /// <summary>On each side, unless more people come or a leader asks more members.</summary>
        public int Participants { get; set; }

        /// <summary>A computed leader waits so long for somebody to do it.</summary>
        public int CompanySignsUpAfter { get; set; }

        /// <summary>The coins that each computed member gives a day.</summary>
        public int CompanyDonation { get; set; }

        /// <summary>So long a field that has changed hands can't be fought for, nor lead on.</summary>
        public int FieldGrace { get; set; }

        /// <summary>So long a squad waits for the one who prepares to attack it.</summary>
        public int Reservation { get; set; }

        /// <summary>So long after the war results still count.</summary>
        public int LateResults { get; set; }

        /// <summary>With which both guilds begin.</summary>
        public int StartPoints { get; set; }

        /// <summary>The guild's points for a beaten squad, and for one that holds out.</summary>
        public int Victory { get; set; }
        public int Defence { get; set; }

        /// <summary>What both guilds play for in the leagues.</summary>
        public int Stake { get; set; }

        /// <summary>For each participant, by the end of the war and the rank of the league.</summary>
        public Dictionary<string, Dictionary<string, Rising>> GuildChests { get; set; } = [];
        public float TreasureTimes { get; set; } = 1;

        /// <summary>What only victories and plundered treasure houses bring, one in each chest.</summary>
        public List<RewardItem> Trophies { get; set; } = [];
        public List<RewardItem> Treasures { get; set; } = [];

        /// <summary>For the points that a member has earned himself.</summary>
        public Dictionary<string, Rising> OwnChest { get; set; } = [];

        /// <summary>What the first of them brings besides each week. Its coins grow with the player, too.</summary>
        public List<RewardItem> FirstOwnChestOfWeek { get; set; } = [];
    }
}
