namespace Thornvale.Core.Model.State;

/// <summary>A piece of gear.</summary>
public class GearRewardItem : RewardItem
{
    public CreatureRarity Rarity { get; set; }
    public int Stars { get; set; }
    public int LinkedGearId { get; set; }

    public override GameItem ToGameItem(GameItemsConfig config) =>
        new GearItem { Name = Name, Amount = Amount, Rarity = Rarity, Stars = Stars, LinkedGearId = LinkedGearId };
}

public class AvatarRewardItem : RewardItem
{
    public int LinkedAvatarId { get; set; }

    public override GameItem ToGameItem(GameItemsConfig config) => new AvatarItem { Name = Name, Amount = Amount, LinkedAvatarId = LinkedAvatarId };
}

/// <summary>Shards of an item.</summary>
public class ShardReward : RewardItem
{
    public string RelatedGameItem { get; set; } = "";

    public GameItem CreateRelatedGameItem() => new() { Name = RelatedGameItem, Amount = Amount };
    public override GameItem ToGameItem(GameItemsConfig config) => CreateRelatedGameItem();
}

public class DefenseBackgroundRewardItem : RewardItem
{
    public string Background { get; set; } = "";

    public override GameItem ToGameItem(GameItemsConfig config) => new DefenseBackgroundItem { Name = Name, Amount = 1, Background = Background };
}

/// <summary>A chest and what was in it.</summary>
public class ChestReward : RewardItem
{
    public List<RewardItem> Rewards { get; set; } = [];

    protected override void CopyLists() => Rewards = [.. Rewards];
}
