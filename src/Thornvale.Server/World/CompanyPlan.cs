namespace Thornvale.Server.World;

/// <summary>Who the computed players are, by company.json.</summary>
public sealed class CompanyPlan
{
    public LevelRange Levels { get; set; } = new();
    public List<Stage> Stages { get; set; } = [];

    /// <summary>The faces that they show, by their names. The strongest come last.</summary>
    public Dictionary<string, string> Players { get; set; } = [];
    public HashSet<string> Women { get; set; } = [];

    /// <summary>What they call their squads in wars.</summary>
    public List<string> Squads { get; set; } = [];

    /// <summary>Those of the weakest players come first.</summary>
    public List<GuildPlan> Guilds { get; set; } = [];

    public sealed class GuildPlan
    {
        public string Name { get; set; } = "";
        public string Description { get; set; } = "";
        public string Banner { get; set; } = "";
        public string Language { get; set; } = "ALL";
        public string Rules { get; set; } = "";

        /// <summary>Whoever wants may join. The others look first.</summary>
        public bool IsOpen { get; set; }
    }

    public sealed class LevelRange
    {
        public int First { get; set; }
        public int Last { get; set; }
    }

    /// <summary>From a level on.</summary>
    public sealed class Stage
    {
        public int Level { get; set; }

        /// <summary>How rare the best five heroes are.</summary>
        public Dictionary<CreatureRarity, int> Heroes { get; set; } = [];
        public int Awakening { get; set; }
        public float Trees { get; set; }
        public int GearStars { get; set; }
        public int GearLevel { get; set; }
        public int Relic { get; set; }

        public Growth Growth => new("", Awakening, Trees, (GearStars, GearLevel), Relic);
    }
}
