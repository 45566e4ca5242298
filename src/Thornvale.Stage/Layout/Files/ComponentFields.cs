using System.Reflection;

namespace Thornvale.Stage;

/// <summary>A member that layout files can set.</summary>
/// <param name="Required">Has no value of its own.</param>
sealed record ComponentField(string Name, Type Type, MemberInfo Member, bool Required, Action<object?, object?> Set)
{
    public bool IsTextKey { get; } = Member.IsDefined(typeof(TextKeyAttribute));
    /// <summary>What a list holds; null when it is none.</summary>
    public Type? ItemType { get; } = Type.IsArray ? Type.GetElementType() : Type.IsGenericType && Type.GetGenericTypeDefinition() == typeof(List<>) ? Type.GetGenericArguments()[0] : null;
}

/// <summary>What a component class takes from layout files, by name without underscores and case.</summary>
sealed class ComponentFields
{
    static readonly Dictionary<Type, ComponentFields> Known = [];

    /// <summary>[SceneField] fields, which ids fill.</summary>
    public Dictionary<string, ComponentField> Parts { get; } = new(StringComparer.OrdinalIgnoreCase);
    /// <summary>What attributes set: public properties and fields, and the [SceneField] fields that take no object.</summary>
    public Dictionary<string, ComponentField> Values { get; } = new(StringComparer.OrdinalIgnoreCase);

    public static ComponentFields Of(Type type)
    {
        lock (Known)
        {
            if (!Known.TryGetValue(type, out var fields)) Known[type] = fields = new(type);
            return fields;
        }
    }

    ComponentFields(Type type)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;
        for (var t = type; t != null && t != typeof(object); t = t.BaseType)
        {
            foreach (var p in t.GetProperties(own))
                if (p.SetMethod is { IsPublic: true } && p.GetIndexParameters().Length == 0) Values.TryAdd(p.Name, new(p.Name, p.PropertyType, p, false, p.SetValue));
            foreach (var f in t.GetFields(own | BindingFlags.NonPublic))
            {
                var part = f.GetCustomAttribute<SceneFieldAttribute>();
                if (part == null && (!f.IsPublic || f.IsInitOnly)) continue;
                string name = f.Name.TrimStart('_');
                var field = new ComponentField(name, f.FieldType, f, part is { Optional: false } && !f.FieldType.IsValueType && f.FieldType != typeof(string), f.SetValue);
                if (part != null) Parts.TryAdd(name, field);
                if (!IsOfTree(field.ItemType ?? field.Type)) Values.TryAdd(name, field);
            }
        }
    }

    static bool IsOfTree(Type type) => type == typeof(SceneObject) || type == typeof(RectTransform) || type.IsAssignableTo(typeof(Component)) || type.IsInterface;
}
