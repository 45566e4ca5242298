namespace Thornvale.Core.Model.State;

/// <summary>A member's team in a guild war. Two teams are equal when they would fight the same.</summary>
public class TeamData : IEquatable<TeamData>
{
    public int OwnerId { get; set; }
    public int Index { get; set; }
    public string Name { get; set; } = "";
    /// <summary>The field that it defends.</summary>
    public string FieldId { get; set; } = "";
    public SimpleDragon? Dragon { get; set; }
    [Replaced] public List<GuildWarHero?> Heroes { get; set; } = [];
    public int Power { get; set; }
    public int WonFights { get; set; }
    public int LostFights { get; set; }
    public bool IsLocked { get; set; }
    public int LeaderIndex { get; set; }
    public string TrapId { get; set; } = "";

    public TeamData Copy()
    {
        var copy = (TeamData)MemberwiseClone();
        copy.Heroes = [.. Heroes];
        return copy;
    }

    public bool Equals(TeamData? other) =>
        other != null && Name == other.Name && Dragon?.DragonConfigId == other.Dragon?.DragonConfigId && Dragon?.Level == other.Dragon?.Level &&
        LeaderIndex == other.LeaderIndex && Heroes.Select(hero => hero?.Id).SequenceEqual(other.Heroes.Select(hero => hero?.Id));

    public override bool Equals(object? obj) => Equals(obj as TeamData);

    public override int GetHashCode()
    {
        var hash = new HashCode();
        hash.Add(Name);
        hash.Add(Dragon?.DragonConfigId);
        hash.Add(Dragon?.Level);
        hash.Add(LeaderIndex);
        foreach (var hero in Heroes) hash.Add(hero?.Id);
        return hash.ToHashCode();
    }
}
