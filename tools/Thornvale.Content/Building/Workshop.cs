using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Thornvale.Content.Building;

/// <summary>Where the recipes and the code of this tool stand.</summary>
public sealed class Workshop(string repository)
{
    public static readonly JsonDocumentOptions Json = new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    string Recipes { get; } = Path.Combine(repository, "content");
    string Code { get; } = Path.Combine(repository, "tools", "Thornvale.Content");

    /// <summary>The recipe files below a folder of "content", in a fixed order.</summary>
    public IEnumerable<string> Files(string folder, string pattern = "*.json") =>
        Directory.Exists(Path.Combine(Recipes, folder))
            ? Directory.EnumerateFiles(Path.Combine(Recipes, folder), pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            : [];

    /// <summary>A file of the repository that recipes refer to.</summary>
    public string Text(string file) => File.ReadAllText(Path.Combine(repository, file));

    /// <summary>The engine's colours and paints, which drawings use too.</summary>
    public const string Colours = "../../src/Thornvale.Stage/Colours";

    /// <summary>
    /// A hash of the code in these folders of the tool: it belongs into the key of what the code
    /// makes. "Pictures/*" is the folder without those in it; a single file counts too.
    /// </summary>
    public string CodeHash(params string[] folders)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in folders.SelectMany(CodeFiles).Order(StringComparer.Ordinal)) hash.AppendData(File.ReadAllBytes(file));
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }

    /// <summary>The code files of a folder of the tool.</summary>
    public IEnumerable<string> CodeFiles(string folder) => folder.EndsWith("/*", StringComparison.Ordinal)
        ? Directory.EnumerateFiles(Path.Combine(Code, folder[..^2]), "*.cs")
        : folder.EndsWith(".cs", StringComparison.Ordinal) ? [Path.Combine(Code, folder)]
        : Directory.EnumerateFiles(Path.Combine(Code, folder), "*.cs", SearchOption.AllDirectories);

    /// <summary>32 hexadecimal digits.</summary>
    public static string Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..32];
}
