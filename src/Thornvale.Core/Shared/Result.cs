using System.Diagnostics.CodeAnalysis;

namespace Thornvale.Core.Shared;

/// <summary>The outcome of an operation that may fail: no error means success.</summary>
public class Result
{
    public Result(ErrorData? error) => Error = error;

    public Result(MessageResult messageResult) : this(messageResult.Success ? null : new ErrorData(messageResult))
    {
    }

    public Result(Exception exception) : this(new ErrorData(exception))
    {
    }

    public Result(string name, string message, int code) : this(new ErrorData(name, message, code))
    {
    }

    protected Result()
    {
    }

    /// <summary>What the server has replied is an outcome, too.</summary>
    public static implicit operator Result(MessageResult reply) => new(reply);

    public static Result Ok => new();

    public ErrorData? Error { get; set; }

    [MemberNotNullWhen(false, nameof(Error))]
    public bool Success => Error == null;
}

/// <summary>An outcome that carries a value on success.</summary>
public class Result<T> : Result
{
    public Result(T data) => Data = data;

    public Result(ErrorData? error) : base(error)
    {
    }

    /// <summary>A failed message leaves the data at its default.</summary>
    public Result(MessageResult messageResult, T data) : base(messageResult)
    {
        if (Success) Data = data;
    }

    public Result(Exception exception) : base(exception)
    {
    }

    public Result(string name, string message, int code) : base(name, message, code)
    {
    }

    /// <summary>Only of a reply that did not bring the value: <c>if (!reply.Success) return reply;</c></summary>
    public static implicit operator Result<T>(MessageResult failure) => new(new ErrorData(failure));

    public T? Data { get; set; }
}
