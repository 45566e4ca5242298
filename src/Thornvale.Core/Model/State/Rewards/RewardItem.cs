namespace Thornvale.Core.Model.State;

/// <summary>A game item that the server promises or gives. The members that an object has tell its class.</summary>
[JsonConverter(typeof(RewardConverter))]
public class RewardItem
{
    public string Name { get; set; } = "";
    public int Amount { get; set; }
    public RewardInboxDescription SendToInbox { get; set; } = new();
    public RewardStatus Status { get; set; }

    /// <summary>The item as item icons show it.</summary>
    public virtual GameItem ToGameItem(GameItemsConfig config) => config.GetCategory(Name) == GameItemCategory.AVATAR
        ? new AvatarItem { Name = Name, Amount = Amount }
        : new GameItem { Name = Name, Amount = Amount };

    /// <summary>A copy with lists of its own.</summary>
    public RewardItem Clone()
    {
        var clone = (RewardItem)MemberwiseClone();
        clone.SendToInbox = new() { Days = SendToInbox.Days, Batch = SendToInbox.Batch };
        clone.CopyLists();
        return clone;
    }

    /// <summary>On a fresh copy: replaces what it still shares.</summary>
    protected virtual void CopyLists() { }
}

/// <summary>How a reward that goes to the inbox is delivered.</summary>
public class RewardInboxDescription
{
    public int Days { get; set; }
    public int Batch { get; set; }
}

public enum RewardStatus
{
    ACQUIRED,
    SOLD,
    LOST,
}
