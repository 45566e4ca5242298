namespace Thornvale.Core.Model;

/// <summary>The body of a reply that carries nothing but its envelope.</summary>
public class EmptyResponse;
