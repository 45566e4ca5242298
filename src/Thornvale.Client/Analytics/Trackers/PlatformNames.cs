namespace Thornvale.Client.Analytics;

/// <summary>What a service calls the events and parameters that it has laid down itself.</summary>
public sealed record PlatformNames
{
    public required string TutorialCompleted { get; init; }
    public required string LevelUp { get; init; }
    public required string Level { get; init; }

    /// <summary>Paid with what the player had bought before.</summary>
    public required string SpentCredits { get; init; }
    /// <summary>Paid with money; nothing where the service hears of it from the shop itself.</summary>
    public string? Purchase { get; init; }
    public required string Checkout { get; init; }
    public required string Cancelled { get; init; }
    public required (string Property, string Parameter)[] PurchaseParameters { get; init; }
    /// <summary>Of a purchase that names none.</summary>
    public string DefaultCurrency { get; init; } = PlatformTracker.HardCurrency;
}
