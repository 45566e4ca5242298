using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Tests.Model.Json;

public class JsonHelpersTests
{
    class Point
    {
        public int X { get; set; }
        public int Y { get; set; }
    }

    class Points : Dictionary<int, Point?>;

    static readonly JsonSerializerSettings Merging = new() { Converters = { new DictionaryMergeConverter() } };

    [Fact]
    public void Merges_a_map_entry_by_entry()
    {
        var twelve = new Point { Y = 2 };
        var points = new Points { [12] = twelve, [7] = null, [1] = new() { X = 5 } };

        JsonExtensions.PopulateObjectWithConverter("""/* new */ { "12": { "X": 1 }, "7": { "X": 3 } }""", points, Merging);

        Assert.Same(twelve, points[12]);
        Assert.Equal((1, 2), (twelve.X, twelve.Y));
        Assert.Equal((3, 5), (points[7]!.X, points[1]!.X));
    }

    [Theory]
    [InlineData("[]", "Unexpected token StartArray")]
    [InlineData("{ \"1\": {}", "Unexpected end of JSON stream.")]
    [InlineData("null", "Converter")]
    public void Says_what_is_wrong(string json, string message) =>
        Assert.StartsWith(message, Assert.ThrowsAny<JsonException>(() => JsonExtensions.PopulateObjectWithConverter(json, new Points(), Merging)).Message);

    [Fact]
    public void Finds_the_types_of_a_derived_map()
    {
        Assert.Equal((typeof(int), typeof(Point)), typeof(Points).GetDictionaryKeyValueType());
        Assert.Null(typeof(Point).GetDictionaryKeyValueType());
    }
}
