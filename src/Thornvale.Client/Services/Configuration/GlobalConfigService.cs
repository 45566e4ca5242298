using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;
using Thornvale.Client.Services.Bundles;

namespace Thornvale.Client.Services.Configuration;

/// <summary>
/// Fills the game's one configuration: from this computer's copy when the server says that it is still right, otherwise from the server.
/// </summary>
public sealed class GlobalConfigService(CheckConfigMessage checkConfig, GetConfigMessage getConfig, GameConfig config, IConfigSaver saver, BundleFolders folders,
    SettingsStore store, SignalBus signalBus, ILog log) : IInitialize
{
    /// <summary>By its name nobody takes it for what it is.</summary>
    const string FileName = "_crm-assets_campaign-0001_1643625464_shop_offer_window_background6_jpg";
    const string VersionHashKey = "config_version_hash", ClientVersionKey = "client_version", ChecksumKey = "config_checksum";

    readonly string _file = Path.Combine(folders.Cache, "cache", FileName);

    /// <summary>This computer's copy, read while the game starts. Nobody sees it before the server says that it is right.</summary>
    Task<GameConfig?>? _copy;

    public bool IsConfigReady { get; private set; }
    /// <summary>This computer's copy is being read.</summary>
    public bool Busy { get; private set; }

    /// <summary>The next connection makes sure of it again.</summary>
    public void Initialize()
    {
        IsConfigReady = false;
        if (File.Exists(_file) && IsOurs) _copy = Task.Run(ReadCopy);
    }

    /// <summary>Another version of the game may read the same text in another way.</summary>
    bool IsOurs => store.GetString(ClientVersionKey) == BuildVersion.FormattedVersion;

    public async Task<Result> GetConfig(CancellationToken token)
    {
        var result = await LoadOrFetch(token);
        _copy = null; // a newer one may have taken its place
        if (!result.Success) return result;
        IsConfigReady = true;
        signalBus.Fire(new OnConfigChangedSignal());
        return result;
    }

    public async Task<Result> GetFromServer(CancellationToken token)
    {
        var reply = await getConfig.SendAsync(new(), token);
        if (reply.Success) Keep(getConfig.TakeText(), config.VersionHash ?? "").Forget();
        return reply;
    }

    async Task<Result> LoadOrFetch(CancellationToken token)
    {
        if (!File.Exists(_file) || !IsOurs) return await GetFromServer(token);
        var check = await checkConfig.SendAsync(new() { VersionHash = store.GetString(VersionHashKey, "")! }, token);
        if (!check.Success) return check;
        return check.Response.IsUpToDate && (IsConfigReady || await Load()) ? Result.Ok : await GetFromServer(token);
    }

    async Task<bool> Load()
    {
        Busy = true;
        try
        {
            if (await (_copy ?? Task.Run(ReadCopy)) is not { } copy) return false;
            config.TakeOver(copy);
            return true;
        }
        finally { Busy = false; }
    }

    async Task<GameConfig?> ReadCopy()
    {
        var cached = await saver.Load(_file, default);
        // Checked before anything is read: half a configuration in place of a whole one would be worse than none.
        if (!cached.Success) log.Warn($"the kept configuration can't be used: {cached.Error}");
        else if (Checksum(cached.Data!) != store.GetString(ChecksumKey)) log.Warn("the kept configuration is damaged");
        else
            try { return GetConfigMessage.Read(cached.Data!); }
            catch (JsonException e) { log.Error("the kept configuration can't be read", e); }
        return null;
    }

    /// <summary>What is known of the copy is stored last, so that a copy that is not whole is never used.</summary>
    async Task Keep(string text, string versionHash)
    {
        if (!await saver.Save(text, _file)) return;
        store.SetString(ChecksumKey, Checksum(text));
        store.SetString(ClientVersionKey, BuildVersion.FormattedVersion);
        store.SetString(VersionHashKey, versionHash);
    }

    static string Checksum(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
}
