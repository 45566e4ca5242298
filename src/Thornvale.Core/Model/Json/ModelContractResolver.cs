using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Thornvale.Core.Model.Json;

/// <summary>The rules that hold for every record of the model, whatever its type.</summary>
sealed class ModelContractResolver : DefaultContractResolver
{
    public static readonly ModelContractResolver Instance = new();

    readonly StrictIntConverter _strictInt = new();

    protected override JsonConverter? ResolveContractConverter(Type objectType) =>
        objectType.IsIntegerType() ? _strictInt : base.ResolveContractConverter(objectType);

    protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
    {
        var property = base.CreateProperty(member, memberSerialization);
        if (NotNullValueProvider.AppliesTo(member) && property is { Writable: true, ValueProvider: { } values, PropertyType: { } type })
            property.ValueProvider = new NotNullValueProvider(values, type);
        return property;
    }
}
