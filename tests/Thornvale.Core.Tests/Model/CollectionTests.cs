using Newtonsoft.Json;
using Thornvale.Core.Model;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Shared;

namespace Thornvale.Core.Tests.Model;

public class CollectionTests
{
    record Hero
    {
        public int Level { get; set; }
    }

    class Heroes : Collection<int, Hero>
    {
        public int Capacity { get; set; }
        public override string CollectionId => "Heroes";
    }

    class Bonuses : Collection<Statistics, Hero>;

    class Legends : Collection<string, Hero>;

    sealed class Log : ICrashLog
    {
        public List<string> Lines { get; } = [];

        void ICrashLog.Log(string line) => Lines.Add(line);

        public void LogException(Exception exception) => Lines.Add(exception.Message);
    }

    static Heroes Read(string json, Heroes? heroes = null)
    {
        heroes ??= new Heroes();
        ModelJson.Populate(json, heroes);
        return heroes;
    }

    static IEnumerable<int> Levels(Heroes heroes) => heroes.AllItems.Select(hero => hero.Level);

    [Fact]
    public void Keys_say_what_exists_and_in_which_order()
    {
        var heroes = Read("""{ "Keys": [2, 1], "Items": { "1": { "Level": 10 }, "2": { "Level": 20 }, "5": { "Level": 50 } }, "Capacity": 7 }""");

        Assert.Equal([20, 10], Levels(heroes));
        Assert.False(heroes.ContainsKey(5));
        Assert.Null(heroes.GetItem(5));
        Assert.Equal(10, heroes.GetItem(1)!.Level);
        Assert.Equal(7, heroes.Capacity);

        Read("""{ "Items": { "1": { "Level": 11 } } }""", heroes);
        Assert.Equal([20, 11], Levels(heroes));

        Read("""{ "Keys": [5] }""", heroes);
        Assert.Equal([50], Levels(heroes));
    }

    [Fact]
    public void A_reply_that_breaks_off_changes_nothing()
    {
        var heroes = Read("""{ "Keys": [1], "Items": { "1": { "Level": 10 } } }""");

        Assert.ThrowsAny<JsonException>(() => Read("""{ "Keys": [1, 2], "Items": { "1": { "Level": 11 }, "2": { "Level": "x" } } }""", heroes));
        Assert.Equal([10], Levels(heroes));

        Read("""{ "Capacity": 3 }""", heroes);
        Assert.Equal([10], Levels(heroes));
        Assert.ThrowsAny<JsonException>(() => ModelJson.Read<Legends>("""{ "Keys": [null] }"""));
    }

    [Fact]
    public void A_key_without_an_item_is_left_out_and_reported()
    {
        var before = CrashlyticsLogger.Log;
        var log = new Log();
        CrashlyticsLogger.Log = log;
        try
        {
            var heroes = Read("""{ "Keys": [1, 4], "Items": { "1": { "Level": 10 }, "9": {} } }""");
            Assert.Equal([10], Levels(heroes));
            Assert.Contains("Missing Keys [9] [4] Heroes", log.Lines);
        }
        finally
        {
            CrashlyticsLogger.Log = before;
        }
    }

    [Fact]
    public void Is_written_as_it_is_read()
    {
        var bonuses = new Bonuses();
        bonuses.SetItem(Statistics.ATTACK, new Hero { Level = 1 });
        bonuses.SetItem(Statistics.HEALTH, new Hero { Level = 2 });
        bonuses.RemoveItem(Statistics.ATTACK);

        var json = ModelJson.Write(bonuses);

        Assert.Equal("""{"Keys":["HEALTH"],"Items":{"HEALTH":{"Level":2}}}""", json);
        Assert.Equal(bonuses.AllItems, ModelJson.Read<Bonuses>(json)!.AllItems);
    }
}
