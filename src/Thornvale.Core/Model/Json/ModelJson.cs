using System.Globalization;
using Newtonsoft.Json;

namespace Thornvale.Core.Model.Json;

/// <summary>
/// How the model and the protocol are read, written and merged: the one place for these settings.
/// Members are filled in place: objects member by member, lists appended, arrays replaced, maps by key.
/// </summary>
public static class ModelJson
{
    /// <summary>A reply never nests deeper; a hostile one fails before it can exhaust the stack.</summary>
    const int MaxDepth = 64;

    public static JsonSerializerSettings Settings { get; } = new()
    {
        ContractResolver = ModelContractResolver.Instance,
        Culture = CultureInfo.InvariantCulture,
        DateParseHandling = DateParseHandling.None,
        MetadataPropertyHandling = MetadataPropertyHandling.Ignore,
        TypeNameHandling = TypeNameHandling.None,
        MaxDepth = MaxDepth,
    };

    public static JsonSerializer Serializer { get; } = JsonSerializer.Create(Settings);

    public static string Write(object? value) => JsonConvert.SerializeObject(value, Settings);

    public static T? Read<T>(string json) => JsonConvert.DeserializeObject<T>(json, Settings);

    /// <summary>Merges the JSON into an object that lives on, so that references to it and to its parts stay valid.</summary>
    public static void Populate(string json, object target) => JsonConvert.PopulateObject(json, target, Settings);
}
