namespace Thornvale.Server.World;

/// <summary>The steps of the Path, by days/path.json.</summary>
sealed class PathPlan
{
    public Dictionary<PodTier, Terrace> Terraces { get; set; } = [];

    /// <summary>What waits at the top.</summary>
    public RewardItem Last { get; set; } = new();
    public RewardItem Tenth { get; set; } = new();

    public sealed class Terrace
    {
        /// <summary>One for each step, over and over.</summary>
        public RewardItem[] Prizes { get; set; } = [];
        public string[] Steps { get; set; } = [];
    }
}
