using System.Reflection;

namespace Thornvale.Stage;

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
            foreach (var f in t.GetFields(own | BindingFlags.NonPublic))
            {
                var part = f.GetCustomAttribute<SceneFieldAttribute>();
                if (part == null && (!f.IsPublic || f.IsInitOnly)) continue;
                bool required = part is { Optional: false } && !f.FieldType.IsValueType && f.FieldType != typeof(string);
                var field = new ComponentField(f.Name.TrimStart('_'), f.FieldType, f, required, f.SetValue);
                if (part != null) Parts.TryAdd(field.Name, field);
                if (!IsOfTree(field.OneType)) Values.TryAdd(field.Name, field);
            }
            foreach (var p in t.GetProperties(own))
                if (p.SetMethod is { IsPublic: true } && p.GetIndexParameters().Length == 0)
                    Values.TryAdd(p.Name, new(p.Name, p.PropertyType, p, required: false, p.SetValue));
        }
    }

    static bool IsOfTree(Type type) =>
        type == typeof(SceneObject) || type == typeof(RectTransform) || type.IsAssignableTo(typeof(Component)) || type.IsInterface;
}
