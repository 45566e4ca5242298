namespace Thornvale.Server.Storage;

/// <summary>Another server runs on the same data.</summary>
public sealed class DataInUseException(string message, Exception inner) : IOException(message, inner);
