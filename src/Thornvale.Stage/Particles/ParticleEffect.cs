using System.Text.Json;
using System.Text.Json.Serialization;

namespace Thornvale.Stage;

/// <summary>A short effect as the recipes describe it: strips of pictures, and showers of small ones. Measures are units and seconds.</summary>
public sealed record ParticleEffect
{
    public static readonly JsonSerializerOptions Json = new(JsonSerializerDefaults.Web)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow, AllowTrailingCommas = true, ReadCommentHandling = JsonCommentHandling.Skip,
    };

    public ParticleStrip[] Strips { get; init; } = [];
    public ParticleShower[] Showers { get; init; } = [];

    /// <summary>The pictures of the showers by name, as the reader found them.</summary>
    [JsonIgnore]
    public IReadOnlyDictionary<string, Sprite> Sprites { get; init; } = new Dictionary<string, Sprite>();

    Task? _decoding;

    /// <summary>Decodes its pictures in the background, since it may play soon. They may have gone since it last played.</summary>
    /// <returns>Whether they are there.</returns>
    public bool DecodeAhead()
    {
        _decoding ??= Sprite.Hold(Strips.SelectMany(strip => strip.Frames).Concat(Sprites.Values));
        if (!_decoding.IsCompleted) return false;
        _decoding = null;
        return true;
    }
}

/// <summary>A strip of pictures shown once, at a rate of frames a second.</summary>
public sealed record ParticleStrip(string Strip, float Rate = 20, float Size = 1, float Delay = 0, float X = 0, float Y = 0, float Turn = 0)
{
    [JsonIgnore]
    public IReadOnlyList<Sprite> Frames { get; init; } = [];
    public float End => Delay + Frames.Count / Rate;
}

/// <summary>Small pictures that fly out and fade. Pairs are the least and the most; each one gets its own value between them.</summary>
public sealed record ParticleShower
{
    public required string[] Pictures { get; init; }
    /// <summary>So many at once when it starts, and so many a second for as long as it lasts.</summary>
    public int Count { get; init; }
    public float Rate { get; init; }
    public float Time { get; init; } = 1;
    public float Delay { get; init; }
    public float[] Life { get; init; } = [.4f, .8f];
    public float[] Speed { get; init; } = [60, 160];
    /// <summary>Degrees from straight up, clockwise, and how far to both sides.</summary>
    public float Angle { get; init; }
    public float Spread { get; init; } = 180;
    /// <summary>Downwards; negative rises.</summary>
    public float Gravity { get; init; }
    /// <summary>Width and height of the place where they begin.</summary>
    public float[] Area { get; init; } = [0, 0];
    public float[] Size { get; init; } = [16, 28];
    /// <summary>Their size at the end, as a part of that at the beginning.</summary>
    public float Grow { get; init; } = .4f;
    public float Spin { get; init; }
    /// <summary>Light adds itself to what is behind it.</summary>
    public bool Light { get; init; }
    /// <summary>Never more than these at a time.</summary>
    public int Most { get; init; } = 40;
}
