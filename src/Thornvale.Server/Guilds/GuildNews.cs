using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Thornvale.Core.Model.Json;

namespace Thornvale.Server.Guilds;

/// <summary>
/// What has changed of a guild, or of its war, since its members saw it last. A guild with all its titans would be too much for each
/// shield that somebody hangs up.
/// </summary>
static class GuildNews
{
    const string Keys = nameof(Keys), Items = nameof(Items);

    public static JObject Write(object guild) =>
        JObject.Load(new JsonTextReader(new StringReader(ModelJson.Write(guild))) { DateParseHandling = DateParseHandling.None });

    /// <summary>Merged into the older one it gives the newer one. Null when both are the same.</summary>
    public static JObject? Compare(JObject before, JObject after)
    {
        var news = new JObject();
        foreach (var (name, value) in after)
        {
            var old = before[name];
            if (JToken.DeepEquals(old, value)) continue;
            news[name] = (old, value) switch
            {
                (JObject oldCollection, JObject collection) when collection.ContainsKey(Keys) && collection.ContainsKey(Items)
                    => CompareItems(oldCollection, collection),
                (JObject oldPart, JObject part) when name is nameof(GuildDetails.RaidBoss)
                    or nameof(GuildDetails.WarData) or nameof(GuildWarState.WarState) => Compare(oldPart, part),
                _ => value!.DeepClone(),
            };
        }
        return news.Count > 0 ? news : null;
    }

    static JObject CompareItems(JObject before, JObject after)
    {
        var old = before[Items] as JObject;
        var changed = ((JObject)after[Items]!).Properties().Where(item => !JToken.DeepEquals(old?[item.Name], item.Value));
        return new() { [Keys] = after[Keys]!.DeepClone(), [Items] = new JObject(changed) };
    }
}
