/*
 * Translates between a JSON object keyed by requirement name and a list of typed requirements.
 * ReadJson passes each property it knows to Read, which builds the matching struct; WriteJson goes
 * the other way through Write, which pairs each struct with its name and its values as texts. The
 * class holds no state, so the two switches alone decide which kinds exist.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Thornvale.Core.Model.Config;

/// <summary>The short form of a mission's requirements: one object such as {"COLOR": ["RED", "BLUE"], "STARS": ["4"]}.</summary>
public sealed class TavernMissionsRequirementsConfigsConverter : JsonConverter<IReadOnlyList<ITavernMissionRequirementConfig>>
{
    public override IReadOnlyList<ITavernMissionRequirementConfig> ReadJson(
        JsonReader reader, Type objectType, IReadOnlyList<ITavernMissionRequirementConfig>? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        // A JSON null becomes an empty list, so callers can loop over the requirements without a
        // check.
        if (reader.TokenType == JsonToken.Null)
            return [];
        // Load takes in the whole object and leaves the reader on its end, as the serializer
        // expects of a converter; any token but an object makes it throw.
        var json = JObject.Load(reader);
        var requirements = new List<ITavernMissionRequirementConfig>(json.Count);
        foreach (var (name, values) in json)
        {
            // A name that is no requirement is skipped together with its values. The match is
            // case-sensitive, so "color" is skipped too. TryParse also accepts digits: "99" parses
            // to a value without a member, for which Read returns null.
            if (Enum.TryParse<TavernMissionRequirementType>(name, out var type) && Read(type, values!, serializer) is { } requirement)
                requirements.Add(requirement);
        }
        return requirements;
    }

    public override void WriteJson(JsonWriter writer, IReadOnlyList<ITavernMissionRequirementConfig>? value, JsonSerializer serializer)
    {
        writer.WriteStartObject();
        // Grouping keeps each property name unique: two color requirements, [RED] and [BLUE], are
        // written as "COLOR": ["RED", "BLUE"] and are read back as one requirement.
        foreach (var group in (value ?? []).Where(requirement => requirement != null).Select(Write).GroupBy(entry => entry.Type, entry => entry.Values))
        {
            writer.WritePropertyName(group.Key.ToString());
            serializer.Serialize(writer, group.SelectMany(values => values));
        }
        writer.WriteEndObject();
    }

    static ITavernMissionRequirementConfig? Read(TavernMissionRequirementType type, JToken values, JsonSerializer serializer) => type switch
    {
        TavernMissionRequirementType.COLOR => new TavernMissionColorRequirementConfig(Names<TileColor>(values, serializer)),
        TavernMissionRequirementType.FACTION => new TavernMissionFactionRequirementConfig(Names<CreatureFaction>(values, serializer)),
        TavernMissionRequirementType.CLASS => new TavernMissionClassRequirementConfig(Names<CreatureClass>(values, serializer)),
        TavernMissionRequirementType.STARS => new TavernMissionStarsRequirementConfig(Numbers(values)),
        TavernMissionRequirementType.RARITY => new TavernMissionRarityRequirementConfig(Names<CreatureRarity>(values, serializer)),
        TavernMissionRequirementType.POWER => new TavernMissionPowerRequirementConfig(Numbers(values)),
        _ => null,
    };

    /// <summary>
    /// Unlike Read, which ignores what it doesn't know, this throws for an unknown kind, so that a
    /// requirement can't vanish unnoticed from the written JSON.
    /// </summary>
    static (TavernMissionRequirementType Type, IEnumerable<string> Values) Write(ITavernMissionRequirementConfig requirement) => requirement switch
    {
        TavernMissionColorRequirementConfig color => (TavernMissionRequirementType.COLOR, Texts(color.Colors)),
        TavernMissionFactionRequirementConfig faction => (TavernMissionRequirementType.FACTION, Texts(faction.Factions)),
        TavernMissionClassRequirementConfig heroClass => (TavernMissionRequirementType.CLASS, Texts(heroClass.Classes)),
        TavernMissionStarsRequirementConfig stars => (TavernMissionRequirementType.STARS, Texts(stars.Stars)),
        TavernMissionRarityRequirementConfig rarity => (TavernMissionRequirementType.RARITY, Texts(rarity.Rarities)),
        TavernMissionPowerRequirementConfig power => (TavernMissionRequirementType.POWER, Texts(power.Power)),
        _ => throw new JsonSerializationException($"{requirement.GetType().Name} has no JSON form."),
    };

    /// <summary>
    /// Goes through the caller's serializer, so the names follow its rules for enumerations; a JSON
    /// null gives an empty list.
    /// </summary>
    static List<T> Names<T>(JToken values, JsonSerializer serializer) => values.ToObject<List<T>>(serializer) ?? [];

    // Numbers are written as texts here, and read in both forms.
    static List<int> Numbers(JToken values) => [.. values.Select(value => Convert.ToInt32(((JValue)value).Value, CultureInfo.InvariantCulture))];

    /// <summary>
    /// Enumerations become their names and numbers their digits, so a star count of 4 is written as
    /// "4".
    /// </summary>
    static IEnumerable<string> Texts<T>(IReadOnlyList<T> values) => values.Select(value => Convert.ToString(value, CultureInfo.InvariantCulture)!);
}
