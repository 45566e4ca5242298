namespace Thornvale.Client.Services.Configuration;

/// <summary>Keeps large texts that the server has sent in files, each in a form of its own.</summary>
public interface IConfigSaver
{
    /// <returns>Whether the file is whole on the disk; it can be had again, so a full disk is only logged.</returns>
    Task<bool> Save(string json, string filePath);

    Task<Result<string>> Load(string filePath, CancellationToken token);
}
