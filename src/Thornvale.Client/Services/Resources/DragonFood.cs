namespace Thornvale.Client.Services.Resources;

/// <summary>What dragons eat, from the simplest to the best.</summary>
public static class DragonFood
{
    const int Grades = 5;

    public static IReadOnlyList<string> Fruits { get; } = All("fruit");
    public static IReadOnlyList<string> Meats { get; } = All("meat");

    /// <summary>All but the simplest can be made of the grade below.</summary>
    public static bool IsMixed(string item) => Fruits.Skip(1).Concat(Meats.Skip(1)).Contains(item);

    static string[] All(string kind) => [.. Enumerable.Range(1, Grades).Select(grade => $"{kind}_{grade}")];
}
