using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Tests.Model.Json;

public class JsonHelpersTests
{
    class Point;

    class Points : Dictionary<int, Point?>;

    [Fact]
    public void Finds_the_types_of_a_derived_map()
    {
        Assert.Equal((typeof(int), typeof(Point)), typeof(Points).GetDictionaryKeyValueType());
        Assert.Null(typeof(Point).GetDictionaryKeyValueType());
    }
}
