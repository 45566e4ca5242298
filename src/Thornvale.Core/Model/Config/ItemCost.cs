namespace Thornvale.Core.Model.Config;

/// <summary>A <see cref="Price"/>, as some configurations write it.</summary>
public class ItemCost
{
    public int Amount { get; set; }
    public string Name { get; set; } = "";

    public static implicit operator Price(ItemCost cost) => new(cost.Amount, cost.Name);
}
