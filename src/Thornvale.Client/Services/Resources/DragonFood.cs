namespace Thornvale.Client.Services.Resources;

/// <summary>What dragons eat, from the simplest to the best.</summary>
public static class DragonFood
{
    const int Grades = 5;

    public static IReadOnlyList<string> Fruits { get; } = All("fruit");
    public static IReadOnlyList<string> Meats { get; } = All("meat");

    static string[] All(string kind) => [.. Enumerable.Range(1, Grades).Select(grade => $"{kind}_{grade}")];
}
