using Thornvale.Client.App;
using Thornvale.Client.Services.Push;

namespace Thornvale.Client.Services.StandIns;

/// <summary>Stands in for the push service: developers say what arrives.</summary>
public sealed class LocalPush(ClientOptions options, ILog log) : IPushPlatform
{
    public event Action<PushMessage>? MessageReceived;

    public Task<bool> CheckDependencies() => Task.FromResult(options.StandIns);
    public Task<string> GetToken() => Task.FromResult("local-test-device");
    public void SetUserId(string userId) => log.Info($"[Firebase] reports are filed under {userId}");
    public void Deliver(PushMessage message) => MessageReceived?.Invoke(message);
}
