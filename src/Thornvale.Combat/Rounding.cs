namespace Thornvale.Combat;

/// <summary>How the battle turns reals into whole numbers: to the nearest one, halves to the even neighbour.</summary>
public static class Rounding
{
    /// <summary>The rule of all battle values. What no integer can hold becomes the smallest one.</summary>
    public static int ToInt(double value)
    {
        var rounded = Math.Round(value);
        return rounded is >= int.MinValue and <= int.MaxValue ? (int)rounded : int.MinValue;
    }

    /// <summary>The rule of target scores. What no integer can hold becomes the nearest one that exists.</summary>
    public static int ToIntSaturating(double value) =>
        double.IsNaN(value) ? 0 : (int)Math.Clamp(Math.Round(value), int.MinValue, int.MaxValue);
}
