namespace Thornvale.Core.Shared;

/// <summary>An error with a short code for programs beside the text for people.</summary>
public class ExceptionWithCode(string code, string message) : Exception(message)
{
    public ExceptionWithCode() : this("unknown", "Unknown exception")
    {
    }

    public ExceptionWithCode(string code) : this(code, $"Exception: {code}")
    {
    }

    public string ErrorCode => code;
}

public class KivInvalidVersionException() : ExceptionWithCode("invalid_version", "Invalid client version");

public class KivDisconnectedException : ExceptionWithCode
{
    public KivDisconnectedException() : base("disconnected", "KIV disconnected")
    {
    }

    public KivDisconnectedException(string code) : base(code, $"KIV disconnected: {code}")
    {
    }
}

public class KivFailedException : ExceptionWithCode
{
    public KivFailedException() : base("server_error", "Internal KIV error")
    {
    }

    public KivFailedException(string code) : base(code, $"Internal KIV error: {code}")
    {
    }
}
