namespace Thornvale.Core.Shared;

public static class ValueExtensions
{
    /// <summary>For the log: {'a', 'b'}.</summary>
    public static string ToPrettyString<T>(this IEnumerable<T> list) => "{" + string.Join(", ", list.Select(item => $"'{item}'")) + "}";

    /// <summary>For the log: {'key': 'value', 'key': 'value'}.</summary>
    public static string ToPrettyString<TKey, TValue>(this IEnumerable<KeyValuePair<TKey, TValue>> pairs) =>
        "{" + string.Join(", ", pairs.Select(pair => $"'{pair.Key}': '{pair.Value}'")) + "}";
}
