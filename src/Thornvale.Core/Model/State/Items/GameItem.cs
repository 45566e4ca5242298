namespace Thornvale.Core.Model.State;

/// <summary>An amount of something that the player owns or is given.</summary>
public class GameItem : IEquatable<GameItem>
{
    public string Name { get; set; } = "";
    public int Amount { get; set; }
    public RewardStatus Status { get; set; }

    public bool Equals(GameItem? other) => other != null && other.GetType() == GetType() && other.Name == Name && other.Amount == Amount;
    public override bool Equals(object? obj) => Equals(obj as GameItem);
    public override int GetHashCode() => unchecked((Name.GetHashCode(StringComparison.Ordinal) * 397) ^ Amount);
    public override string ToString() => $"({Name} : {Amount})";
}

public class GearItem : GameItem
{
    public CreatureRarity Rarity { get; set; }
    public int Stars { get; set; }
    /// <summary>The piece of gear that it stands for.</summary>
    public int LinkedGearId { get; set; }
}

public class ChestGearItem : GameItem
{
    public List<CreatureRarity> Rarities { get; set; } = [];
    public int StarsMin { get; set; }
    public int StarsMax { get; set; }
}

public class DefenseBackgroundItem : GameItem
{
    public string Background { get; set; } = "";
}

public class AvatarItem : GameItem
{
    public int LinkedAvatarId { get; set; } = -1;
}

public class ShardItem : GameItem
{
    /// <summary>What the shards add up to.</summary>
    public string RelatedGameItem { get; set; } = "";
}

public enum Dust
{
    STARDUST_RED,
    STARDUST_GREEN,
    STARDUST_BLUE,
    STARDUST_YELLOW,
    STARDUST_PURPLE,
    MOONDUST,
    STARDUST_RAINBOW,
    STARDUST_NEUTRAL,
    UNDEFINED,
}
