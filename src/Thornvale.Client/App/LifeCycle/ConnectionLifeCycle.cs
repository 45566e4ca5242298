using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Configuration;
using Thornvale.Core.Net;
using Thornvale.Core.Net.Messages;
using static Thornvale.Client.App.ApplicationLifeCycle;
using static Thornvale.Core.Net.ConnectionStatuses;

namespace Thornvale.Client.App;

/// <summary>Connects the signed-in player to the game server, and gets what the game needs to run: texts, configuration, gamestate.</summary>
public sealed class ConnectionLifeCycle(KivConnection connection, KivConnectionStats stats, UserAccount userAccount, ClientVersionMessage clientVersion,
    SetCountryMessage setCountry, GetGamestateMessage getGamestate, CheckLogicReloadMessage checkLogicReload, TranslationsService translationsService,
    GlobalConfigService globalConfigService, LocalizationManager localizationManager, GameConfig config, ApplicationLifeCycleDiagnostic diagnostic,
    AnalyticsManager analytics, MainLoop loop, TimeProvider time)
    : IInitialize, IDisposable
{
    /// <summary>The code of a start that ends because the player plays in another window.</summary>
    public const int PlaysElsewhere = -12;

    static readonly TimeSpan ConnectPatience = TimeSpan.FromSeconds(30);

    /// <summary>Ends requests whose replies can no longer come.</summary>
    readonly CancellationTokenProvider _disconnect = new();

    public event Action? OnConnectionInitialized;

    public ConnectionStatuses CurrentStatus => connection.Status;

    public bool IsConnectionBroken() =>
        CurrentStatus is not (CONNECTION_STATUS_NONE or CONNECTION_STATUS_READY or CONNECTION_STATUS_CONNECTING or CONNECTION_STATUS_DISCONNECTING);

    public void Initialize() => connection.OnConnectionStatusChanged += ConnectionChanged;
    public void Dispose() => connection.OnConnectionStatusChanged -= ConnectionChanged;

    public async Task<ResultType> InitializeKiv(CancellationToken cancel, IProgress<float>? progress = null)
    {
        var connected = await ConnectToKiv(cancel);
        connection.SetPollSuspended(false);
        progress?.Report(.2f);
        if (!connected.Success)
        {
            analytics.Send(analytics.ConnectionEvents.KivInitializationConnectionResult(connected));
            return connected;
        }
        using var data = CancellationTokenSource.CreateLinkedTokenSource(cancel, _disconnect.GetCancellationToken());
        if (CheckConnection() is { Success: false } lost) return lost; // before anybody could hear of it
        var version = await CheckClientVersion(data.Token);
        if (!version.Success)
        {
            analytics.Send(analytics.ConnectionEvents.KivInitializationClientVersionResult(version));
            return version;
        }

        connection.ResendAllNotAcknowledged();
        var results = await Task.WhenAll(KivSetCountry(data.Token), KivGetTranslations(data.Token), KivGetConfig(data.Token), KivGetGamestate(data.Token));
        foreach (var result in results)
        {
            analytics.Send(analytics.ConnectionEvents.KivTaskProcessingResult(result));
            if (!result.Success) return result;
        }

        OnConnectionInitialized?.Invoke();
        progress?.Report(1);
        checkLogicReload.Send(new() { VersionHash = config.VersionHash ?? "" }, _ => { });
        return ResultType.MakeSuccess();
    }

    /// <summary>What the server has changed while the player is connected. Each part may speak of what came before it.</summary>
    public async Task<ResultType> LoadWorld()
    {
        var token = _disconnect.GetCancellationToken();
        foreach (var load in (Func<CancellationToken, Task<ResultType>>[])[KivGetTranslations, KivGetConfig, KivGetGamestate])
            if (await load(token) is { Success: false } failed) return failed;
        return ResultType.MakeSuccess();
    }

    public ResultType CheckConnection() => CurrentStatus switch
    {
        CONNECTION_STATUS_READY => ResultType.MakeSuccess(),
        CONNECTION_STATUS_DISCONNECTED => ResultType.MakeFailure(ErrorCategory.DISCONNECTED, -10, "error.disconnected"),
        CONNECTION_STATUS_DISCONNECTED_BAD_CREDENTIALS => ResultType.MakeFailure(ErrorCategory.BAD_CREDENTIALS, -11, "error.credentials"),
        CONNECTION_STATUS_DISCONNECTED_OTHER_INSTANCE => ResultType.MakeFailure(ErrorCategory.DISCONNECTED, PlaysElsewhere, "error.elsewhere"),
        _ => ResultType.MakeFailure(ErrorCategory.SERVER_ERROR, -9, "error.connection"),
    };

    /// <summary>Whoever waits for a reply learns that none will come.</summary>
    public async Task ForceDisconnect(CancellationToken cancel)
    {
        connection.Disconnect(keepPendingMessages: false);
        await loop.Until(() => connection.Disconnected, cancel);
    }

    public async Task WaitForDisconnect()
    {
        if (CurrentStatus == CONNECTION_STATUS_DISCONNECTING) await loop.Until(() => connection.Disconnected);
    }

    public void SuspendMessagePool() => connection.SetPollSuspended(true);
    public void ResumeMessagePool() => connection.SetPollSuspended(false);
    public void Clear() => stats.Clear();

    async Task<ResultType> ConnectToKiv(CancellationToken cancel)
    {
        using var patience = new CancellationTokenSource(ConnectPatience, time);
        using var either = CancellationTokenSource.CreateLinkedTokenSource(cancel, patience.Token);
        await connection.Connect(userAccount.UserId, userAccount.ServerInfo, either.Token);
        return CheckConnection();
    }

    async Task<ResultType> CheckClientVersion(CancellationToken cancel)
    {
        var reply = await clientVersion.SendAsync(new() { Version = BuildVersion.FormattedVersion, Platform = Utility.GetPlatformName() }, cancel)
            .FailureOnException();
        return !reply.Success ? Failed(reply)
            : reply.Response.UpdateRequired ? ResultType.MakeFailure(ErrorCategory.INVALID_VERSION, reply.Code, "error.version")
            : ResultType.MakeSuccess();
    }

    async Task<ResultType> KivSetCountry(CancellationToken token)
    {
        var reply = await setCountry.SendAsync(new() { Country = userAccount.Country ?? "" }, token).FailureOnException();
        return reply.Success ? ResultType.MakeSuccess() : Failed(reply);
    }

    async Task<ResultType> KivGetTranslations(CancellationToken token) => translationsService.IsTranslationsReady
        ? ResultType.MakeSuccess()
        : Check(await translationsService.GetTranslations(localizationManager.CurrentLanguage, token).FailureOnException());

    async Task<ResultType> KivGetConfig(CancellationToken token) => globalConfigService.IsConfigReady
        ? ResultType.MakeSuccess()
        : Check(await globalConfigService.GetConfig(token).FailureOnException());

    async Task<ResultType> KivGetGamestate(CancellationToken token)
    {
        var reply = await getGamestate.SendAsync(new(), token).FailureOnException();
        return reply.Success ? ResultType.MakeSuccess() : Failed(reply);
    }

    static ResultType Failed(MessageResult reply) => Failed(reply.Code, reply.ErrorMessage);
    static ResultType Check(Result result) => result.Success ? ResultType.MakeSuccess() : Failed(result.Error.Code, result.Error.Message);

    static ResultType Failed(int code, string? reason) =>
        ResultType.MakeFailure(ErrorCategory.SERVER_ERROR, code, code == MessageResult.Cancelled ? "error.aborted" : reason);

    void ConnectionChanged(ConnectionStatuses status)
    {
        if (status == CONNECTION_STATUS_DISCONNECTED) _disconnect.Cancel();
        diagnostic.Log($"The connection is now {status}");
    }
}
