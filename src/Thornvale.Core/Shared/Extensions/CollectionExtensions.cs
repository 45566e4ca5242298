namespace Thornvale.Core.Shared;

/// <summary>What the platform's own collections lack.</summary>
public static class CollectionExtensions
{
    /// <summary>Rotates one place to the left: the first element becomes the last.</summary>
    public static void ShiftLeft<T>(this T[] array)
    {
        if (array.Length < 2) return;
        var first = array[0];
        Array.Copy(array, 1, array, 0, array.Length - 1);
        array[^1] = first;
    }

    public static void ShiftRight<T>(this T[] array)
    {
        if (array.Length < 2) return;
        var last = array[^1];
        Array.Copy(array, 0, array, 1, array.Length - 1);
        array[0] = last;
    }

    /// <summary>An element that weighs twice as much is drawn twice as often.</summary>
    public static T? RandomElementByWeight<T>(this IEnumerable<T> sequence, Func<T, float> weightSelector, Random? random = null)
    {
        var elements = sequence as IReadOnlyCollection<T> ?? [.. sequence];
        var (target, sum) = ((random ?? Random.Shared).NextSingle() * elements.Sum(weightSelector), 0f);
        return elements.FirstOrDefault(element => target <= (sum += weightSelector(element)));
    }
}
