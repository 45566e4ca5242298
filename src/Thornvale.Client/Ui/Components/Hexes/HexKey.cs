namespace Thornvale.Client.Ui.Components;

/// <summary>A tile on the grid.</summary>
public readonly record struct HexKey(Axial Coords, string Name)
{
    /// <summary>In steps from tile to tile.</summary>
    public static int Distance(Axial a, Axial b)
    {
        var (q, r) = (a.Q - b.Q, a.R - b.R);
        return Math.Max(Math.Max(Math.Abs(q), Math.Abs(r)), Math.Abs(r - q));
    }
}
