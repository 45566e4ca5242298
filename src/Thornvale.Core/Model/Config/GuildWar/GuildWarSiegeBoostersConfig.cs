using Newtonsoft.Json.Linq;

namespace Thornvale.Core.Model.Config;

/// <summary>The war machines by id.</summary>
[JsonConverter(typeof(GuildWarSiegeBoostersConfigConverter))]
public class GuildWarSiegeBoostersConfig : Dictionary<string, GuildWarSiegeBoosterConfig>;

public class GuildWarSiegeBoosterConfig
{
    public string Id { get; set; } = "";
    public string Icon { get; set; } = "";
    public Price CostToBuy { get; set; }
    public Price CostToUnlock { get; set; }
}

/// <summary>In JSON the machines are a plain array. An entry merges into the machine that the map already has under its id.</summary>
sealed class GuildWarSiegeBoostersConfigConverter : JsonConverter<GuildWarSiegeBoostersConfig>
{
    public override GuildWarSiegeBoostersConfig ReadJson(
        JsonReader reader, Type objectType, GuildWarSiegeBoostersConfig? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        var boosters = existingValue ?? [];
        if (reader.TokenType == JsonToken.Null)
            return boosters;
        foreach (var json in JArray.Load(reader).OfType<JObject>())
        {
            if (json["Id"]?.ToString() is not { } id)
                continue;
            if (!boosters.TryGetValue(id, out var booster))
                boosters.Add(id, booster = new GuildWarSiegeBoosterConfig());
            using var content = json.CreateReader();
            serializer.Populate(content, booster);
        }
        return boosters;
    }

    public override void WriteJson(JsonWriter writer, GuildWarSiegeBoostersConfig? value, JsonSerializer serializer) =>
        serializer.Serialize(writer, value?.Values);
}
