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
