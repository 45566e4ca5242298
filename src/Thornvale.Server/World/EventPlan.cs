using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Thornvale.Server.World;

/// <summary>An event that comes again, by days/events.json.</summary>
public sealed class EventPlan
{
    /// <summary>Comes each week on this day, unless it runs all month.</summary>
    public DayOfWeek Weekday { get; set; }
    public int Days { get; set; } = 1;
    public bool AllMonth { get; set; }

    /// <summary>What must be open to the player.</summary>
    public ContentType Needs { get; set; }

    /// <summary>Hangs on the fence before it begins.</summary>
    public bool IsAnnounced => Battles.Count > 0;

    public InGameEventTag Group { get; set; } = InGameEventTag.DAILY;

    /// <summary>Who stands on its bill.</summary>
    public string Figure { get; set; } = "";

    /// <summary>Its page, in help/LANGUAGE/events.</summary>
    public string Page { get; set; } = "day";

    /// <summary>What brings how many points.</summary>
    public Dictionary<string, int> Steps { get; set; } = [];

    /// <summary>On which day of the event some steps begin. All others do so on its first.</summary>
    public Dictionary<string, int> Later { get; set; } = [];

    /// <summary>Some steps have prizes of their own.</summary>
    public Dictionary<string, RewardItem> StepPrizes { get; set; } = [];

    /// <summary>Those that begin anew when they are done.</summary>
    public HashSet<string> Repeated { get; set; } = [];

    /// <summary>In a guild's event: the points that each fight with its titan brings all of them.</summary>
    public int PointsForTitan { get; set; }

    /// <summary>In a tournament: the competition whose best results count.</summary>
    public string Competition { get; set; } = "";

    /// <summary>And what it brings, by the last place that gets it.</summary>
    public List<EventReward> Places { get; set; } = [];

    /// <summary>Who may fight, by the names of the rules.</summary>
    public Dictionary<BattleRuleType, string> Rules { get; set; } = [];
    public Dictionary<Difficulty, BattleSet> Battles { get; set; } = [];

    /// <summary>So many turns has each of them; 0 for as many as one likes.</summary>
    public int Turns { get; set; }

    /// <summary>Abilities that everybody in the battles gets, by their ids.</summary>
    public Dictionary<string, JObject> Traps { get; set; } = [];

    /// <summary>In the order in which they open.</summary>
    public List<string> BattleIds { get; } = [];

    /// <summary>Each takes more points than the one before it.</summary>
    public List<EventReward> Prizes { get; set; } = [];

    /// <summary>The days of now, or else the next ones.</summary>
    public Period PeriodAt(GameClock clock, long time) => AllMonth ? clock.Month(time) : clock.Weekdays(time, Weekday, Days);

    /// <summary>Each time it comes it is another event.</summary>
    public static string IdOf(string name, Period period) => string.Create(CultureInfo.InvariantCulture, $"{name}_{period.First:yyyyMMdd}");

    public sealed class BattleSet
    {
        public int Level { get; set; }
        /// <summary>The region whose stage it has.</summary>
        public string Place { get; set; } = "";
        /// <summary>As in the regions: enemies, and waves between them.</summary>
        public string[] Waves { get; set; } = [];
    }
}
