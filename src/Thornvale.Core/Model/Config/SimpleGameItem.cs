/*
 * Pairs an item's name with an amount, as for a mixer's input and output.
 */
namespace Thornvale.Core.Model.Config;

public class SimpleGameItem
{
    public string Name { get; set; } = "";
    public int Amount { get; set; }
}
