using System.Reflection;

namespace Thornvale.Stage;

/// <summary>Finds the [Inject] fields of a class, those of its base classes included.</summary>
public static class Injection
{
    static readonly Dictionary<Type, FieldInfo[]> Known = new();

    public static FieldInfo[] Fields(Type type)
    {
        lock (Known)
        {
            if (Known.TryGetValue(type, out var known)) return known;
            var found = new List<FieldInfo>();
            for (var t = type; t != null && t != typeof(Component); t = t.BaseType)
                found.AddRange(t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                    .Where(f => f.IsDefined(typeof(InjectAttribute))));
            return Known[type] = found.ToArray();
        }
    }
}
