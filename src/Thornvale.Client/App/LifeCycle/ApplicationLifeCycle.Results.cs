namespace Thornvale.Client.App;

public sealed partial class ApplicationLifeCycle
{
    public enum SubSystem { NONE, ACCOUNT, ASSET_BUNDLE, CONNECTION, GAME_API, SERVICES }

    public enum ErrorCategory
    {
        NONE, NETWORK_UNAVAILABLE, DISCONNECTED, SERVER_ERROR, API_ERROR, INVALID_VERSION, BAD_CREDENTIALS, ASSETS, MAINTENANCE_MODE,
    }

    /// <summary>How a step of the start ended.</summary>
    public readonly record struct ResultType
    {
        public bool Success { get; private init; }
        public ErrorCategory ErrorCategory { get; private init; }
        /// <summary>The failing step's own code.</summary>
        public int ErrorCode { get; private init; }
        public string ErrorMessage { get; private init; }

        public static ResultType MakeSuccess() => new() { Success = true, ErrorMessage = "" };

        public static ResultType MakeFailure(ErrorCategory category, int code, string? message) =>
            new() { ErrorCategory = category, ErrorCode = code, ErrorMessage = message ?? "" };

        public override string ToString() =>
            Success ? "ResultType.Success" : $"ResultType.Error code:{ErrorCode} category:{ErrorCategory} message:{ErrorMessage}";
    }
}
