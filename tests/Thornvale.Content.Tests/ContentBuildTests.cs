using Thornvale.Content.Building;

namespace Thornvale.Content.Tests;

public sealed class ContentBuildTests : IDisposable
{
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    [Fact]
    public void Only_what_changed_is_made_and_packed_again()
    {
        Assert.Equal(new(3, 3, 2, 2), Build(("one", "a", "1"), ("one", "b", "1"), ("two", "c", "1")));
        Assert.Equal(new(3, 0, 2, 0), Build(("one", "a", "1"), ("one", "b", "1"), ("two", "c", "1")));
        Assert.Equal(new(3, 1, 2, 1), Build(("one", "a", "1"), ("one", "b", "2"), ("two", "c", "1")));
        Assert.Equal(new(1, 0, 1, 0), Build(("two", "c", "1")));
        Assert.Equal(["AssetBundleMap.json", "manifest", "two"],
            Directory.EnumerateFiles(Output).Select(f => Path.GetFileName(f).Split('_')[0]).Order(StringComparer.Ordinal));
    }

    [Fact]
    public void Every_mistake_is_told_with_the_name_of_its_asset()
    {
        var error = Assert.Throws<ContentException>(() => ContentBuild.Run(
            [new("one", "sprite", "a", "webp", "1", () => throw new ContentException("no ink")),
                new("one", "sprite", "b", "webp", "2", () => throw new ContentException("no gold"))], Cache, Output));
        Assert.Equal("sprite/a.webp: no ink\nsprite/b.webp: no gold", error.Message);
    }

    string Output => Path.Combine(_folder.FullName, "output");
    AssetCache Cache => new(Path.Combine(_folder.FullName, "cache"));

    ContentBuild.Result Build(params (string Bundle, string Name, string Recipe)[] assets) =>
        ContentBuild.Run([.. assets.Select(a => new Asset(a.Bundle, "sprite", a.Name, "webp", a.Name + a.Recipe, () => new([1])))], Cache, Output);

    public void Dispose() => _folder.Delete(recursive: true);
}
