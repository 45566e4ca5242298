using Thornvale.Core.Net.Messages;

namespace Thornvale.Client.Services.Maps;

/// <summary>The server did not tell the state of a map.</summary>
public sealed class HexMapUnavailableException(MessageResult result)
    : Exception($"The map is not available: {result.ErrorName} {result.ErrorMessage} ({result.Code})")
{
    public ErrorData Error { get; } = new(result);
}
