namespace Thornvale.Client.Services.Bundles;

/// <summary>How large a heap of dust is drawn.</summary>
public enum StardustSize { SMALL, MEDIUM, BIG }
