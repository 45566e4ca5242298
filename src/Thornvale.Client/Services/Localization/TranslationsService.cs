using Newtonsoft.Json;
using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Configuration;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Net.Messages;
using static Thornvale.Core.Net.Routes.GetTranslationsResponse;

namespace Thornvale.Client.Services.Localization;

/// <summary>Gets the texts of a language from the server, or from this computer's copy while that is right, and shows the game in it.</summary>
public sealed class TranslationsService(GetTranslationsMessage getTranslations, LocalizationManager localizationManager, BundleFolders folders,
    SettingsStore store, ILog log) : IInitialize
{
    readonly JsonConfigSaver _saver = new(log);

    public bool IsTranslationsReady { get; private set; }
    /// <summary>This computer's copy is being read.</summary>
    public bool Busy { get; private set; }

    /// <summary>The next connection makes sure of them again.</summary>
    public void Initialize() => IsTranslationsReady = false;

    public async Task<Result> GetTranslations(string language, CancellationToken token = default)
    {
        // It names a file.
        if (!LocalizationManager.SupportedLanguages.Contains(language)) return new("UNKNOWN_LANGUAGE", $"The game does not speak \"{language}\".", -1);
        var reply = await Ask(language, store.GetString(HashKey(language), "")!, token);
        if (!reply.Success) return reply;
        var table = reply.Response.Translations;
        if (table == null && !(IsTranslationsReady && language == localizationManager.CurrentLanguage))
        {
            table = await Load(language, token);
            if (table == null)
            {
                reply = await Ask(language, "", token);
                if (!reply.Success) return reply;
                table = reply.Response.Translations;
            }
        }
        if (reply.Response.Translations != null) Keep(language, reply.Response).Forget();
        if (table != null) localizationManager.ChangeLanguage(table.Language, table.Ids);
        IsTranslationsReady = true;
        return Result.Ok;
    }

    Task<ResponseMessageResult<GetTranslationsResponse>> Ask(string language, string versionHash, CancellationToken token) =>
        getTranslations.SendAsync(new() { Language = language, VersionHash = versionHash }, token);

    async Task<TranslationsType?> Load(string language, CancellationToken token)
    {
        Busy = true;
        try
        {
            var cached = await _saver.Load(FileOf(language), token);
            if (cached.Success) return ModelJson.Read<TranslationsType>(cached.Data!);
            log.Warn($"the kept texts can't be used: {cached.Error}");
        }
        catch (JsonException e) { log.Warn("the kept texts can't be read", e); }
        finally { Busy = false; }
        return null;
    }

    /// <summary>The hash says that the file is whole, so it comes last.</summary>
    async Task Keep(string language, GetTranslationsResponse texts)
    {
        if (await _saver.Save(ModelJson.Write(texts.Translations), FileOf(language))) store.SetString(HashKey(language), texts.VersionHash);
    }

    static string HashKey(string language) => $"translation_version_hash_{language}";
    string FileOf(string language) => Path.Combine(folders.Cache, "cache", $"translations_{language}");
}
