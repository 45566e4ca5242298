namespace Thornvale.Server.World;

/// <summary>The missions of each day, week and month, by days/missions.json.</summary>
public sealed class MissionsPlan
{
    /// <summary>What the kinds of missions count, as quests do.</summary>
    public Dictionary<string, QuestConfig> Kinds { get; set; } = [];

    /// <summary>By this part coins grow with each of the player's levels, also in events, since everything costs more by then.</summary>
    public float CoinsPerLevel { get; set; }

    public Group Daily { get; set; } = new();
    public Group Weekly { get; set; } = new();
    public Group Monthly { get; set; } = new();

    public sealed class Group
    {
        /// <summary>So many of them at a time, of those that the player can do.</summary>
        public int Count { get; set; }
        public List<Plan> Missions { get; set; } = [];

        /// <summary>For all of them.</summary>
        public Plan All { get; set; } = new();
    }

    public sealed class Plan
    {
        public string Id { get; set; } = "";
        public string Type { get; set; } = "";
        public int Target { get; set; }
        public List<RewardItem> Prizes { get; set; } = [];

        /// <summary>What must be open to the player; of the dungeons, he must have won a battle there.</summary>
        public ContentType Needs { get; set; }

        /// <summary>The others take turns.</summary>
        public bool Always { get; set; }
    }
}

/// <summary>The calendars that give a prize each day, by days/calendars.json.</summary>
public sealed class CalendarsPlan
{
    /// <summary>Once, for those who are new.</summary>
    public CalendarConfig FirstWeek { get; set; } = new();

    /// <summary>One after the other, over and over.</summary>
    public List<CalendarConfig> Months { get; set; } = [];
}

/// <summary>What a code is good for, by days/codes.json.</summary>
public sealed class CodePlan
{
    /// <summary>Counted from the player's first one; 0 for a code that never ends.</summary>
    public int LastDay { get; set; }
    public List<RewardItem> Rewards { get; set; } = [];
    public Calendar? Calendar { get; set; }

    /// <summary>Keys of the words that the player reads; empty for the usual ones.</summary>
    public string Title { get; set; } = "";
    public string Description { get; set; } = "";
    public string Button { get; set; } = "";
}
