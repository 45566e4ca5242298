using System.Runtime.InteropServices;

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

    public static void EnqueueRange<T>(this Queue<T> queue, IEnumerable<T> range)
    {
        foreach (var item in range) queue.Enqueue(item);
    }

    /// <summary>The match may change the dictionary.</summary>
    public static void RemoveAll<TKey, TValue>(this IDictionary<TKey, TValue> dict, Func<TKey, TValue, bool> match)
    {
        foreach (var key in dict.Keys.ToArray())
            if (dict.TryGetValue(key, out var value) && match(key, value)) dict.Remove(key);
    }

    /// <summary>Cuts the list, or fills it up with the element.</summary>
    public static void Resize<T>(this List<T> list, int size, T element) => list.Resize(size, () => element);

    /// <summary>Cuts the list, or fills it up with new elements.</summary>
    public static void ResizeUnique<T>(this List<T> list, int size) where T : new() => list.Resize(size, () => new T());

    static void Resize<T>(this List<T> list, int size, Func<T> create)
    {
        if (list.Count > size) list.RemoveRange(size, list.Count - size);
        list.EnsureCapacity(size);
        while (list.Count < size) list.Add(create());
    }

    /// <summary>The place of each element. Elements must be distinct.</summary>
    public static Dictionary<T, int> Indexes<T>(this IReadOnlyList<T> list) where T : notnull =>
        Enumerable.Range(0, list.Count).ToDictionary(i => list[i]);

    public static T? GetRandomElement<T>(this IReadOnlyList<T> list) => list.Count == 0 ? default : list[Random.Shared.Next(list.Count)];

    /// <summary>An element that weighs twice as much is drawn twice as often.</summary>
    public static T? RandomElementByWeight<T>(this IEnumerable<T> sequence, Func<T, float> weightSelector, Random? random = null)
    {
        var elements = sequence as IReadOnlyCollection<T> ?? [.. sequence];
        var (target, sum) = ((random ?? Random.Shared).NextSingle() * elements.Sum(weightSelector), 0f);
        return elements.FirstOrDefault(element => target <= (sum += weightSelector(element)));
    }

    public static void Shuffle<T>(this List<T> list) => Random.Shared.Shuffle(CollectionsMarshal.AsSpan(list));
}
