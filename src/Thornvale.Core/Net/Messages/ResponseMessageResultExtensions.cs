using Thornvale.Core.Shared;

namespace Thornvale.Core.Net.Messages;

public static class ResponseMessageResultExtensions
{
    /// <summary>Turns an exception of the awaited send, a cancellation too, into a failed result.</summary>
    public static async Task<TResult> FailureOnException<TResult>(this Task<TResult> task) where TResult : MessageResult, new()
    {
        try { return await task; }
        catch (Exception e) { return new TResult { Code = MessageResult.Failed, ErrorMessage = e.Message }; }
    }

    public static async Task<Result> FailureOnException(this Task<Result> task)
    {
        try { return await task; }
        catch (Exception e) { return new Result(e); }
    }
}
