namespace Thornvale.Client.Services.Dragons;

/// <summary>One of the prizes of a mission.</summary>
/// <param name="PassRequired">Only those with the tavern's pass get it.</param>
/// <param name="RequirementsFulfilled">The team is as the guest wants it, or the prize does not ask for it.</param>
public readonly record struct TavernReward(RewardItem Item, bool PassActive, bool PassRequired, bool RequirementsFulfilled)
{
    public bool IsEmpty => string.IsNullOrEmpty(Item.Name);
    public bool IsLocked => PassRequired && !PassActive;
}
