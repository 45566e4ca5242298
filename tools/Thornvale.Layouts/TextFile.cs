using System.Text.Json;

namespace Thornvale.Layouts;

/// <summary>A key with its text, or its list of them.</summary>
sealed record TextEntry(string Key, int Line, List<string> Texts);

static class TextFile
{
    /// <summary>Every key, also one that comes twice.</summary>
    public static List<TextEntry> Read(string file)
    {
        var bytes = File.ReadAllBytes(file);
        var reader = new Utf8JsonReader(bytes, new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        var entries = new List<TextEntry>();
        while (reader.Read())
            if (reader.TokenType == JsonTokenType.PropertyName) entries.Add(new(reader.GetString()!, 1 + bytes.AsSpan(0, (int)reader.TokenStartIndex).Count((byte)'\n'), []));
            else if (reader.TokenType == JsonTokenType.String) entries[^1].Texts.Add(reader.GetString()!);
        return entries;
    }
}
