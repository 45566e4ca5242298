using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Thornvale.Core.Model.Json;

/// <summary>
/// Keeps the promise of a member that is declared without null: a JSON null empties a text or a collection and leaves any other object as it is.
/// A member that means something by null is declared nullable and receives it.
/// </summary>
sealed class NotNullValueProvider(IValueProvider values, Type type) : IValueProvider
{
    /// <summary>Remembers what it found, but is not safe for several threads.</summary>
    static readonly NullabilityInfoContext Nullability = new();

    readonly Func<object>? _empty = EmptyValueOf(type);

    public static bool AppliesTo(MemberInfo member)
    {
        lock (Nullability)
        {
            return member switch
            {
                PropertyInfo property => !property.PropertyType.IsValueType && Nullability.Create(property).WriteState == NullabilityState.NotNull,
                FieldInfo field => !field.FieldType.IsValueType && Nullability.Create(field).WriteState == NullabilityState.NotNull,
                _ => false,
            };
        }
    }

    public object? GetValue(object target) => values.GetValue(target);

    public void SetValue(object target, object? value)
    {
        value ??= _empty?.Invoke();
        if (value != null)
            values.SetValue(target, value);
    }

    static Func<object>? EmptyValueOf(Type type)
    {
        if (type == typeof(string))
            return () => "";
        if (type.IsArray)
            return () => Array.CreateInstance(type.GetElementType()!, 0);
        if (type.IsConstructedGenericType && type.GetGenericTypeDefinition() is var generic && (generic == typeof(List<>) || generic == typeof(Dictionary<,>)))
            return () => Activator.CreateInstance(type)!;
        return null;
    }
}
