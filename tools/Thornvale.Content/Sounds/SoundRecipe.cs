namespace Thornvale.Content.Sounds;

/// <summary>A short sound: some notes in a room.</summary>
public sealed record SoundRecipe
{
    public required string[] Notes { get; init; }
    /// <summary>How much of the room is heard, and how long it rings.</summary>
    public float Room { get; init; } = .25f;
    public float Ring { get; init; } = .7f;
    /// <summary>Decibel louder or softer than others.</summary>
    public float Level { get; init; }
    /// <summary>Seconds of an endless sound; what rings on goes over into its beginning.</summary>
    public float? Loop { get; init; }
}
