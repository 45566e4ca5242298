namespace Thornvale.Core.Model.Config;

public class ItemCost
{
    public int Amount { get; set; }
    public string Name { get; set; } = "";
}
