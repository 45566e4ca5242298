using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;

namespace Thornvale.Server.World;

/// <summary>An event that comes again, by days/events.json.</summary>
public sealed class EventPlan
{
    /// <summary>Comes each week on this day, unless it runs all month.</summary>
    public DayOfWeek Weekday { get; set; }
    public int Days { get; set; } = 1;
    public bool AllMonth { get; set; }

    /// <summary>Hangs on the fence before it begins.</summary>
    public bool IsAnnounced => Battles.Count > 0;

    public InGameEventTag Group { get; set; } = InGameEventTag.DAILY;

    /// <summary>Who stands on its bill.</summary>
    public string Figure { get; set; } = "";

    /// <summary>What brings how many points.</summary>
    public Dictionary<string, int> Steps { get; set; } = [];

    /// <summary>Who may fight, by the names of the rules.</summary>
    public Dictionary<BattleRuleType, string> Rules { get; set; } = [];
    public Dictionary<Difficulty, BattleSet> Battles { get; set; } = [];

    /// <summary>In the order in which they open.</summary>
    public List<string> BattleIds { get; } = [];

    /// <summary>Each takes more points than the one before it.</summary>
    public List<EventReward> Prizes { get; set; } = [];

    public sealed class BattleSet
    {
        public int Level { get; set; }
        /// <summary>The region whose stage it has.</summary>
        public string Place { get; set; } = "";
        /// <summary>As in the regions: enemies, and waves between them.</summary>
        public string[] Waves { get; set; } = [];
    }
}
