using Thornvale.Client.Services.Downloads;

namespace Thornvale.Client.Services.Configuration;

/// <summary>The files are written and read in the background.</summary>
public abstract class ConfigSaver(ILog log) : IConfigSaver
{
    protected abstract byte[] Encode(string json);
    protected abstract string Decode(byte[] content);

    public Task<bool> Save(string json, string filePath) => Task.Run(() => DownloadedFile.Keep(filePath, Encode(json), log));

    public async Task<Result<string>> Load(string filePath, CancellationToken token)
    {
        if (!File.Exists(filePath)) return new("File not found.", $"File {filePath} not found", -1);
        try
        {
            var json = await Task.Run(async () => Decode(await File.ReadAllBytesAsync(filePath, token)), token);
            return json.Length == 0 ? new("Config file is empty", "Config file is empty", -1) : new(json);
        }
        catch (Exception e) when (e is not OperationCanceledException) { return new(e); }
    }
}
