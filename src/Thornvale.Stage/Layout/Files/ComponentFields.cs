using System.Reflection;

namespace Thornvale.Stage;

/// <summary>A member that layout files can set.</summary>
/// <param name="IsPart">A [SceneField], which ids can fill.</param>
/// <param name="Required">Has no value of its own.</param>
sealed record ComponentField(string Name, Type Type, MemberInfo Member, bool IsPart, bool Required, Action<object?, object?> Set)
{
    public bool IsTextKey { get; } = Member.IsDefined(typeof(TextKeyAttribute));
    /// <summary>What a list holds; null when it is none.</summary>
    public Type? ItemType { get; } = Type.IsArray ? Type.GetElementType() : Type.IsGenericType && Type.GetGenericTypeDefinition() == typeof(List<>) ? Type.GetGenericArguments()[0] : null;
}

/// <summary>What a component class takes from layout files: [SceneField] fields and public properties and fields, by name without underscores and case.</summary>
static class ComponentFields
{
    static readonly Dictionary<Type, Dictionary<string, ComponentField>> Known = [];

    public static IReadOnlyDictionary<string, ComponentField> Of(Type type)
    {
        lock (Known)
        {
            if (!Known.TryGetValue(type, out var fields)) Known[type] = fields = Read(type);
            return fields;
        }
    }

    static Dictionary<string, ComponentField> Read(Type type)
    {
        var fields = new Dictionary<string, ComponentField>(StringComparer.OrdinalIgnoreCase);
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;
        for (var t = type; t != null && t != typeof(object); t = t.BaseType)
        {
            foreach (var f in t.GetFields(own | BindingFlags.NonPublic))
            {
                var part = f.GetCustomAttribute<SceneFieldAttribute>();
                if (part == null && (!f.IsPublic || f.IsInitOnly)) continue;
                string name = f.Name.TrimStart('_');
                fields.TryAdd(name, new(name, f.FieldType, f, part != null, part is { Optional: false } && !f.FieldType.IsValueType && f.FieldType != typeof(string), f.SetValue));
            }
            foreach (var p in t.GetProperties(own))
                if (p.SetMethod is { IsPublic: true } && p.GetIndexParameters().Length == 0) fields.TryAdd(p.Name, new(p.Name, p.PropertyType, p, false, false, p.SetValue));
        }
        return fields;
    }
}
