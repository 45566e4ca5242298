namespace Thornvale.Core.Rules.Guilds;

/// <summary>One line of what a repeated fight costs.</summary>
public sealed record DuplicateTitanCost(string ItemName, int Owned, int Needed)
{
    public int Missing => Math.Max(Needed - Owned, 0);
    public bool Fulfilled => Missing == 0;
}
