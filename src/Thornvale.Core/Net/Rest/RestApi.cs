using System.Net;
using System.Net.Http.Headers;
using System.Text;
using Thornvale.Core.Shared;

namespace Thornvale.Core.Net.Rest;

/// <summary>Calls the game's REST interface. A failed call ends in a result, never in an exception.</summary>
public sealed class RestApi(HttpClient http, GameApiConfig config, NetworkLog log, IReportingService reporting, TimeProvider time)
{
    const int _CODE_RESPONSE_PARSE_ERROR = -2, _CODE_REQUEST_PARSE_ERROR = -3, _CODE_TRY_COUNT_EXCEEDED_ERROR = -4;
    static readonly TimeSpan _TIMEOUT = TimeSpan.FromSeconds(30);

    int _running;

    /// <summary>An answer is awaited.</summary>
    public bool Busy => _running > 0;

    /// <param name="Code">The HTTP status, 0 when there was no answer, or one of the codes below zero above.</param>
    public readonly record struct Result<T>(int Code, T? Response = default, string? ErrorMessage = null)
    {
        public bool Success => Code == (int)HttpStatusCode.OK;
        public bool Accepted => Code == (int)HttpStatusCode.Accepted;
        public bool PermanentRedirect => Code == (int)HttpStatusCode.PermanentRedirect;
        public bool BadRequest => Code == (int)HttpStatusCode.BadRequest;
        public bool NotFound => Code == (int)HttpStatusCode.NotFound;
        public bool DiskFull => Code == (int)HttpStatusCode.InsufficientStorage;
        public bool Conflict => Code == (int)HttpStatusCode.Conflict;

        internal bool IsFinal => Success || Accepted || Conflict;
    }

    /// <summary>Tries one address after the other until an answer is final.</summary>
    public async Task<Result<T>> SendRequest<T>(HttpMethod method, string path, object? body = null, string? authToken = null, int maxTryCount = 4,
        CancellationToken token = default)
    {
        Result<T> result = default;
        for (var tries = 0; tries < maxTryCount; tries++)
        {
            if (token.IsCancellationRequested) return result;
            var url = config.GetHostUrl(tries) + path;
            result = await SendRequestOnce<T>(method, url, body, authToken, token);
            if (result.IsFinal) return result;
            Report(result, url);
            // A refusal stays a refusal: the caller must learn it.
            if (tries + 1 < maxTryCount || result.BadRequest || result.DiskFull) continue;
            result = new(_CODE_TRY_COUNT_EXCEEDED_ERROR, ErrorMessage: $"Exceeded max try count of {maxTryCount}");
            Report(result, url);
        }
        return result;
    }

    public async Task<Result<T>> SendRequestOnce<T>(HttpMethod method, string url, object? body, string? authToken, CancellationToken token)
    {
        using var request = new HttpRequestMessage(method, url);
        var json = "";
        if (body != null)
        {
            try { json = ModelJson.Write(body); }
            catch (JsonException) { return new(_CODE_REQUEST_PARSE_ERROR, ErrorMessage: "Json serialize body error"); }
            request.Content = new StringContent(json, Encoding.UTF8, "application/json");
        }
        if (!string.IsNullOrEmpty(authToken)) request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", authToken);
        Tell("[-> GameAPI]", $"[Request] {method} {url}{(request.Headers.Authorization == null ? "" : "\nAuthorization: ***")}\nBody: {json}");

        _running++;
        using var timeout = new CancellationTokenSource(_TIMEOUT, time);
        using var ended = CancellationTokenSource.CreateLinkedTokenSource(token, timeout.Token);
        try
        {
            using var answer = await http.SendAsync(request, ended.Token);
            if ((int)answer.StatusCode >= 400) return new((int)answer.StatusCode, ErrorMessage: answer.ReasonPhrase);
            var text = await answer.Content.ReadAsStringAsync(ended.Token);
            Tell("[GameAPI ->]", $"[Response] {url}\nCode: {(int)answer.StatusCode}\nBody: {text}");
            return new((int)answer.StatusCode, ModelJson.Read<T>(text));
        }
        catch (HttpRequestException e) { return new(0, ErrorMessage: e.Message); }
        catch (OperationCanceledException) when (timeout.IsCancellationRequested) { return new(0, ErrorMessage: "Request timeout"); }
        catch (Exception e) when (e is JsonException or OperationCanceledException)
        {
            return new(_CODE_RESPONSE_PARSE_ERROR, ErrorMessage: "Json deserialize response error");
        }
        finally { _running--; }
    }

    void Tell(string way, string line)
    {
        log.Write(line);
        log.Notify($"<color=orange>{way}</color>", line);
    }

    void Report<T>(Result<T> result, string url) =>
        reporting.ReportError($"[RESTApi Error] {url}, Code = [{result.Code}], error = [{result.ErrorMessage}]");
}
