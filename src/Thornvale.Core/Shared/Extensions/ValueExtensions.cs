using System.Globalization;
using System.Numerics;

namespace Thornvale.Core.Shared;

public static class ValueExtensions
{
    /// <summary>For the log: {'a', 'b'}.</summary>
    public static string ToPrettyString<T>(this IEnumerable<T> list) => "{" + string.Join(", ", list.Select(item => $"'{item}'")) + "}";

    /// <summary>For the log: {'key': 'value', 'key': 'value'}.</summary>
    public static string ToPrettyString<TKey, TValue>(this IEnumerable<KeyValuePair<TKey, TValue>> pairs) =>
        "{" + string.Join(", ", pairs.Select(pair => $"'{pair.Key}': '{pair.Value}'")) + "}";

    /// <summary>A number for each character, 0 for those that are none: 4a2 gives 4, 0, 2.</summary>
    public static T[] ConvertToNumber<T>(this string text) where T : struct, INumber<T> =>
        [.. text.Select(character => T.TryParse([character], CultureInfo.InvariantCulture, out var digit) ? digit : default)];

    /// <summary>Whether the two share a flag.</summary>
    public static bool HasAnyFlag<T>(this T value, T flags) where T : struct, Enum => (Bits(value) & Bits(flags)) != 0;

    public static bool IsOneOf<T>(this T value, params ReadOnlySpan<T> values)
    {
        foreach (var candidate in values)
            if (EqualityComparer<T>.Default.Equals(value, candidate)) return true;
        return false;
    }

    static ulong Bits<T>(T value) where T : struct, Enum => unchecked((ulong)Convert.ToInt64(value, CultureInfo.InvariantCulture));
}
