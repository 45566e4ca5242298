namespace Thornvale.Social.Events;

/// <summary>Something that brings points.</summary>
/// <param name="Go">Leads to where it can be done; nothing where nobody knows the way.</param>
public sealed record EventStep(string Id, string Name, string[] Parameters, int Progress, int Target, int Points, Action? Go)
{
    public bool IsDone => Progress >= Target;
}
