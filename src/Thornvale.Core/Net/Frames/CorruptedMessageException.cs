namespace Thornvale.Core.Net.Frames;

/// <summary>What arrived is no frame, so nothing after it can be trusted either.</summary>
public sealed class CorruptedMessageException(string message, Exception? cause = null) : Exception(message, cause);
