namespace Thornvale.Stage;

/// <summary>A short animation drawn ahead: its pictures have one size and follow each other. See <see cref="StripPlayer"/>.</summary>
public sealed record Strip(string Name, IReadOnlyList<Sprite> Frames);
