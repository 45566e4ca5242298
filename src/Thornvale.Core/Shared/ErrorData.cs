namespace Thornvale.Core.Shared;

/// <summary>Why an operation failed.</summary>
public class ErrorData(string name, string message, int code)
{
    public ErrorData() : this("", "", 0)
    {
    }

    public ErrorData(Exception exception) : this(exception.GetType().Name, exception.Message, exception.HResult)
    {
    }

    public ErrorData(MessageResult messageResult) : this(messageResult.ErrorName ?? "", messageResult.ErrorMessage ?? "", messageResult.Code)
    {
    }

    public string Name { get; set; } = name;
    public string Message { get; set; } = message;
    public int Code { get; set; } = code;

    public override string ToString() => $"{Name}: {Message} ({Code})";
}
