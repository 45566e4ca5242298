namespace Thornvale.Client.Services.Resources;

/// <summary>Things that serve the same purpose.</summary>
/// <param name="Title">A key.</param>
public sealed record ResourceGroup(string Title, IReadOnlyList<ResourceCard> Cards);

/// <param name="Name">The item.</param>
/// <param name="Note">A word about it, in the player's language.</param>
public sealed record ResourceCard(string Name, int Amount, string Note = "");
