using System.Reflection;

namespace Thornvale.Stage;

/// <summary>A member that layout files can set.</summary>
/// <param name="required">Has no value of its own.</param>
sealed class ComponentField(string name, Type type, MemberInfo member, bool required, Action<object?, object?> set)
{
    public string Name => name;
    public Type Type => type;
    public MemberInfo Member => member;
    public bool Required => required;
    public Action<object?, object?> Set => set;
    public bool IsTextKey { get; } = member.IsDefined(typeof(TextKeyAttribute));
    /// <summary>What a list holds; null when it is none.</summary>
    public Type? ItemType { get; } = ItemOf(type);
    /// <summary>The type itself or that of its items.</summary>
    public Type OneType => ItemType ?? Type;
    /// <summary>As it is written in layout files.</summary>
    public string Id => ItemType == null ? Name : Name + "[]";

    public static Type? ItemOf(Type type) =>
        type.IsArray ? type.GetElementType() : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;

    /// <summary>The items as an array or a List.</summary>
    public static object ListOf(Type type, Type itemType, IReadOnlyList<object?> items)
    {
        var array = Array.CreateInstance(itemType, items.Count);
        for (int i = 0; i < items.Count; i++) array.SetValue(items[i], i);
        return type.IsArray ? array : Activator.CreateInstance(type, array)!;
    }
}
