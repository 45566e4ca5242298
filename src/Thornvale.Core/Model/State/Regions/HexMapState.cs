namespace Thornvale.Core.Model.State;

/// <summary>Where the player stands on the hex map of a region.</summary>
public class HexMapState
{
    public string Id { get; set; } = "";
    public string LastHex { get; set; } = "";
    public Difficulty Difficulty { get; set; }
    public List<Difficulty> UnlockedDifficulties { get; set; } = [];
    public List<TileState> TileStates { get; set; } = [];
    public List<TierRewardState> TierRewardStates { get; set; } = [];

    public class TileState
    {
        public string Name { get; set; } = "";
        public int GradeCompletion { get; set; }
        public FieldStatus Status { get; set; }
        public int SavedTime { get; set; }

        /// <summary>The part of their health with which the enemies begin.</summary>
        public float EnemyHealth { get; set; } = 1;
    }

    public class TierRewardState
    {
        /// <summary>The stars that it takes.</summary>
        public int Stars { get; set; }
        public bool Claimed { get; set; }
    }

    public enum FieldStatus { HIDDEN, VISIBLE }

    public TileState? GetTileState(string name) => TileStates.Find(tile => tile.Name == name);
    public int GetGradeCompletion(string name) => GetTileState(name)?.GradeCompletion ?? -1;
    public FieldStatus GetStatus(string name) => GetTileState(name)?.Status ?? FieldStatus.HIDDEN;
    public bool GetTierRewardState(int stars) => TierRewardStates.Find(tier => tier.Stars == stars)?.Claimed ?? false;
}
