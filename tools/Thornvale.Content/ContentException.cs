namespace Thornvale.Content;

/// <summary>A mistake in the content that its author can mend. The build shows the message and no stack.</summary>
public sealed class ContentException(string message) : Exception(message);
