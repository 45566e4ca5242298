using System.Text.Json;

namespace Thornvale.Layouts;

static class TextFile
{
    /// <summary>Every key with its line, also one that comes twice.</summary>
    public static List<(string Key, int Line)> Keys(string file)
    {
        var bytes = File.ReadAllBytes(file);
        var reader = new Utf8JsonReader(bytes, new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        var keys = new List<(string, int)>();
        while (reader.Read())
            if (reader.TokenType == JsonTokenType.PropertyName) keys.Add((reader.GetString()!, 1 + bytes.AsSpan(0, (int)reader.TokenStartIndex).Count((byte)'\n')));
        return keys;
    }
}
