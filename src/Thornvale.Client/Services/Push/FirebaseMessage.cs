namespace Thornvale.Client.Services.Push;

/// <summary>A push message that came while the game runs, ready to be shown.</summary>
public sealed record FirebaseMessage(string Id, string Title, string Body, string? Icon, string? AnalyticId, string? DeepLink);
