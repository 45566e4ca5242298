using System.Numerics;

namespace Thornvale.Core.Model.Json;

public static class TypeExtensions
{
    /// <summary>The type, its base type, that type's base and so on up to the root.</summary>
    public static IEnumerable<Type> BaseTypesAndSelf(this Type type)
    {
        for (Type? current = type; current != null; current = current.BaseType)
            yield return current;
    }

    /// <summary>The key and value types of the generic dictionary that the type is or derives from.</summary>
    public static (Type Key, Type Value)? GetDictionaryKeyValueType(this Type type)
    {
        foreach (var current in type.BaseTypesAndSelf())
        {
            if (current.IsConstructedGenericType && current.GetGenericTypeDefinition() == typeof(Dictionary<,>))
                return (current.GenericTypeArguments[0], current.GenericTypeArguments[1]);
        }
        return null;
    }

    /// <summary>Whether the type is an integer of any width, or a nullable one.</summary>
    public static bool IsIntegerType(this Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        return type == typeof(BigInteger) || !type.IsEnum && Type.GetTypeCode(type) is >= TypeCode.SByte and <= TypeCode.UInt64;
    }
}
