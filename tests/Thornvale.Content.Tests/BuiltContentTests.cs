using System.Text.Json;
using Thornvale.Stage;

namespace Thornvale.Content.Tests;

/// <summary>The content that was built with this test, as the game finds it beside its program.</summary>
public sealed class BuiltContentTests
{
    static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "content");

    [Fact]
    public void The_manifest_names_the_bundles_and_the_map_the_bundle_of_every_asset()
    {
        using var manifest = Bundle.Open(Path.Combine(Folder, "manifest"));
        var bundles = JsonDocument.Parse(manifest.Read("data", "AssetBundleManifest")).RootElement.GetProperty("bundles").EnumerateArray().ToDictionary(
            b => Undecorated(b.GetProperty("name").GetString()!, b.GetProperty("hash").GetString()!),
            b => Bundle.Open(Path.Combine(Folder, b.GetProperty("name").GetString()!)));
        var map = JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(Path.Combine(Folder, "AssetBundleMap.json")))!;

        string[] kinds = ["sprite", "strip", "figure", "sound", "particles", "font", "data"];
        Assert.Equal(map.Count, bundles.Values.Sum(b => kinds.Sum(k => b.Names(k).Count())));
        Assert.All(map, asset => Assert.Contains(kinds, kind => bundles[asset.Value].Has(kind, asset.Key[(asset.Key.IndexOf(':') + 1)..])));
        foreach (var bundle in bundles.Values) bundle.Dispose();
    }

    [Fact]
    public void A_picture_brings_its_measures_and_a_missing_one_a_stand_in_and_one_line_in_the_log()
    {
        var log = new MemoryLog();
        using var assets = new Assets(log);
        assets.AddFolder(Folder);

        var button = assets.Get<Sprite>("button_default");
        Assert.Equal(new(160, 96), button.Size);
        Assert.True(button.Border.Left >= 34 + button.Margin.Left && button.Margin.Bottom > 0);
        Assert.Equal(button.Size.X + button.Margin.Left + button.Margin.Right, button.Image.Width);
        Assert.Empty(log.Entries);

        var strip = assets.Get<Strip>("fx_hit_red").Frames;
        Assert.Equal((8, new(180), strip[7].Image.Height), (strip.Count, strip[0].Size, strip[0].Image.Height));

        Assert.Same(assets.Get<Sprite>("no_such_picture"), assets.Get<Sprite>("no_such_picture"));
        Assert.Equal(64, assets.Get<Sprite>("no_such_picture").Image.Width);
        Assert.Single(log.Entries);
    }

    /// <summary>Effects name pictures that other recipes draw.</summary>
    [Fact]
    public void Every_effect_finds_its_pictures()
    {
        using var assets = new Assets(new MemoryLog());
        assets.AddFolder(Folder);
        var effects = assets.Names(typeof(ParticleEffect)).ToList();
        Assert.NotEmpty(effects);
        Assert.All(effects, name => Assert.All(assets.Get<ParticleEffect>(name).Strips, strip => Assert.NotEmpty(strip.Frames)));
    }

    static string Undecorated(string name, string hash)
    {
        Assert.EndsWith("_" + hash, name);
        Assert.Equal(32, hash.Length);
        return name[..^33];
    }
}
