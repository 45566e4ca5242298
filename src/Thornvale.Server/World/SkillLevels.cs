using Newtonsoft.Json.Linq;

namespace Thornvale.Server.World;

/// <summary>
/// The levels of skills and passive abilities. A pair of numbers in a file is the value at the first and at the last level; the levels between lie evenly.
/// </summary>
sealed class SkillLevels(SkillsLevelsConfig config, WorldTexts texts)
{
    public const int Count = 5;

    /// <summary>What grows by itself when the file gives only one number, and by how much until the last level.</summary>
    const float Growth = 0.25f;
    static readonly HashSet<string> Growing = ["attack", "heal", "mana", "revive", "changeFactor", "changeValue"];

    /// <summary>Heroes learn; enemies stay as they are and grow by their statistics.</summary>
    /// <param name="add">Gets the id and the content of each level.</param>
    public void Add(string id, JObject json, bool hasLevels, Action<string, JObject> add)
    {
        var levels = new SkillLevelsConfig();
        for (var level = 1; level <= (hasLevels ? Count : 1); level++)
        {
            var content = (JObject)Resolve(json, "", (level - 1) / (Count - 1f), hasLevels);
            levels.Levels.Add(Id(id, level));
            texts.Learn(levels.Levels[^1], content);
            add(levels.Levels[^1], content);
        }
        if (hasLevels)
            config.UpgradeSkills.Add(levels);
    }

    /// <summary>Level 1 has the plain id, on which the names of texts rely.</summary>
    public static string Id(string id, int level) => level == 1 ? id : $"{id}_level_{level}";

    static JToken Resolve(JToken token, string name, float progress, bool growing) => token switch
    {
        // All modifiers grow, whatever they are called.
        JObject json => new JObject(json.Properties().Select(member =>
            new JProperty(member.Name, Resolve(member.Value, name == "mods" ? "changeFactor" : member.Name, progress, growing)))),
        JArray { Count: 2 } pair when IsNumber(pair[0]) && IsNumber(pair[1]) => Between(pair[0], pair[1], progress),
        JArray list => new JArray(list.Select(item => Resolve(item, name, progress, growing))),
        _ when growing && Growing.Contains(name) && IsNumber(token) => new JValue(Round((float)token * (1 + progress * Growth))),
        _ => token,
    };

    static JValue Between(JToken first, JToken last, float progress)
    {
        var value = (float)first + ((float)last - (float)first) * progress;
        return first.Type == JTokenType.Integer && last.Type == JTokenType.Integer ? new JValue((int)MathF.Floor(value + 0.001f)) : new JValue(Round(value));
    }

    /// <summary>Large shares are whole percentages, as players like them.</summary>
    static double Round(float value) => Math.Round(value, Math.Abs(value) < 0.2f ? 3 : 2);

    static bool IsNumber(JToken token) => token.Type is JTokenType.Integer or JTokenType.Float;
}
