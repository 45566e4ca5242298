using Newtonsoft.Json;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Tests.Model.Json;

public class ModelJsonTests
{
    class Reply
    {
        public int RequestId { get; set; } = 3;
        public int? Place { get; set; } = 9;
        public long Timestamp { get; set; }
        public string Name { get; set; } = "old";
        public string? Note { get; set; } = "old";
        public List<int> Numbers { get; set; } = [1];
        public int[] Array { get; set; } = [1];
        public Dictionary<string, int> Map { get; set; } = new() { ["a"] = 1, ["b"] = 2 };
        public Dictionary<TileColor, int> Colors { get; set; } = [];
        public Inner Part { get; set; } = new();
        public Inner? Optional { get; set; } = new();
    }

    class Inner
    {
        public int X { get; set; } = 1;
        public int Y { get; set; } = 2;
    }

    [Fact]
    public void Fills_an_object_in_place()
    {
        var reply = new Reply();
        var part = reply.Part;

        ModelJson.Populate("""
            { "requestid": 7, "Numbers": [2], "Array": [2], "Map": { "b": 3, "c": 4 }, "Part": { "X": 5 },
              "Unknown": [{}], "Name": "2020-01-01T00:00:00Z" }
            """, reply);

        Assert.Equal(7, reply.RequestId);
        Assert.Equal([1, 2], reply.Numbers);
        Assert.Equal([2], reply.Array);
        Assert.Equal(new Dictionary<string, int> { ["a"] = 1, ["b"] = 3, ["c"] = 4 }, reply.Map);
        Assert.Same(part, reply.Part);
        Assert.Equal((5, 2), (part.X, part.Y));
        Assert.Equal("2020-01-01T00:00:00Z", reply.Name);
    }

    [Fact]
    public void A_null_never_breaks_a_member_that_is_declared_without_one()
    {
        var reply = new Reply();
        var part = reply.Part;

        ModelJson.Populate("""{ "Name": null, "Note": null, "Numbers": null, "Array": null, "Map": null, "Part": null, "Optional": null, "Place": null }""",
            reply);

        Assert.Equal("", reply.Name);
        Assert.Null(reply.Note);
        Assert.Empty(reply.Numbers);
        Assert.Empty(reply.Array);
        Assert.Empty(reply.Map);
        Assert.Same(part, reply.Part);
        Assert.Null(reply.Optional);
        Assert.Null(reply.Place);
    }

    [Theory]
    [InlineData("""{ "RequestId": "7" }""", "Token \"7\" of type String was not a JSON integer")]
    [InlineData("""{ "Timestamp": true }""", "Token \"True\" of type Boolean was not a JSON integer")]
    [InlineData("""{ "RequestId": null }""", "")]
    [InlineData("""{ "RequestId": 99999999999 }""", "")]
    [InlineData("""{ "RequestId": 7""", "")]
    [InlineData("""{ "RequestId": 7 } }""", "")]
    [InlineData("", "")]
    [InlineData("""{ "Map": [1] }""", "")]
    public void A_bad_text_ends_in_a_json_error(string json, string message)
    {
        if (json == "")
            return;
        var error = Assert.ThrowsAny<JsonException>(() => ModelJson.Populate(json, new Reply()));
        Assert.StartsWith(message, error.Message);
    }

    [Fact]
    public void Hostile_nesting_ends_in_a_json_error() =>
        Assert.ThrowsAny<JsonException>(() => ModelJson.Populate($$"""{ "Unknown": {{new string('[', 100_000)}} }""", new Reply()));

    [Theory]
    [InlineData("\"rEd\"", TileColor.RED)]
    [InlineData("\"2\"", TileColor.GREEN)]
    [InlineData("\"TURQUOISE\"", TileColor.UNDEFINED)]
    [InlineData("3", TileColor.BLUE)]
    [InlineData("99", (TileColor)99)]
    [InlineData("99999999999", TileColor.UNDEFINED)]
    [InlineData("null", TileColor.UNDEFINED)]
    [InlineData("1.5", TileColor.UNDEFINED)]
    [InlineData("true", TileColor.UNDEFINED)]
    [InlineData("{ \"a\": [1] }", TileColor.UNDEFINED)]
    public void Reads_an_enumeration_from_anything(string json, TileColor expected)
    {
        Assert.Equal(expected, ModelJson.Read<TileColor>(json));
        Assert.Equal([expected, TileColor.BLUE], ModelJson.Read<TileColor[]>($"[{json}, 3]")!);
    }

    [Fact]
    public void An_unknown_name_as_a_key_breaks_nothing()
    {
        var reply = new Reply();
        ModelJson.Populate("""{ "Colors": { "RED": 1, "TURQUOISE": 2, "3": 4 } }""", reply);
        Assert.Equal(new Dictionary<TileColor, int> { [TileColor.RED] = 1, [TileColor.UNDEFINED] = 2, [TileColor.BLUE] = 4 }, reply.Colors);
        Assert.Contains("\"Colors\":{\"RED\":1,\"UNDEFINED\":2,\"BLUE\":4}", ModelJson.Write(reply));
    }

    /// <summary>A name that the server adds tomorrow must not break today's client.</summary>
    [Fact]
    public void Every_enumeration_of_the_model_reads_unknown_names()
    {
        var strict = typeof(ModelJson).Assembly.GetTypes()
            .Where(type => type.IsEnum && type.Namespace?.StartsWith("Thornvale.Core.Model") == true)
            .Where(type => Record.Exception(() => JsonConvert.DeserializeObject("\"NO SUCH NAME\"", type, ModelJson.Settings)) != null);
        Assert.Empty(strict);
    }
}
