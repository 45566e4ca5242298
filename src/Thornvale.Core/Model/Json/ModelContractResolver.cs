/*
 * Decides for Newtonsoft.Json how the model's types and members are converted.
 * ResolveContractConverter chooses by type, and CreateProperty then adjusts single members by
 * their attributes and declared nullability. ModelJson shares the one Instance, so that the
 * contracts which the base class caches are worked out once.
 */
using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Thornvale.Core.Model.Json;

/// <summary>The rules that hold for every record of the model, whatever its type.</summary>
sealed class ModelContractResolver : DefaultContractResolver
{
    public static readonly ModelContractResolver Instance = new();

    readonly StrictIntConverter _strictInt = new();

    /// <summary>
    /// A converter declared on the type itself comes first. A type that matches no case gets null
    /// and keeps the library's own handling.
    /// </summary>
    protected override JsonConverter? ResolveContractConverter(Type objectType) => base.ResolveContractConverter(objectType) ?? objectType switch
    {
        { IsEnum: true } => new StringOptionalEnumConverter(objectType),
        _ when objectType.IsIntegerType() => _strictInt,
        _ => EnumMapConverterFor(objectType, replace: false),
    };

    protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
    {
        var property = base.CreateProperty(member, memberSerialization);
        if (member.IsDefined(typeof(ReplacedAttribute)))
            property.ObjectCreationHandling = ObjectCreationHandling.Replace;
        // The mapper hands the old map to a converter even when the member asks for a new one.
        if (property is { Converter: null, ObjectCreationHandling: ObjectCreationHandling.Replace, PropertyType: { } mapType })
            property.Converter = EnumMapConverterFor(mapType, replace: true);
        // Wraps the provider that the base class made, so reading still works as before, while a
        // JSON null for a non-nullable string is stored as "".
        if (NotNullValueProvider.AppliesTo(member) && property is { Writable: true, ValueProvider: { } values, PropertyType: { } type })
            property.ValueProvider = new NotNullValueProvider(values, type);
        return property;
    }

    static JsonConverter? EnumMapConverterFor(Type type, bool replace) => type.GetDictionaryKeyValueType() is var (key, value) && key.IsEnum
        ? new EnumMapConverter(new(key), value, replace)
        : null;
}
