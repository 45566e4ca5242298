using System.Text.Json;
using System.Text.Json.Nodes;
using Thornvale.Content.Building;
using Thornvale.Stage;

namespace Thornvale.Content.Sounds;

/// <summary>The sounds of "content/sounds": each name in a file is a sound, each file in "music" is a piece of the name of the file.</summary>
public sealed class SoundSource : IAssetSource
{
    /// <summary>Decibel of the loudest moments of effects and of music.</summary>
    public const float EffectLevel = -17, MusicLevel = -22;

    static readonly JsonSerializerOptions Json = new(JsonSerializerDefaults.Web)
    {
        UnmappedMemberHandling = System.Text.Json.Serialization.JsonUnmappedMemberHandling.Disallow,
        ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true,
    };

    public IEnumerable<Asset> List(Workshop workshop)
    {
        var files = workshop.Files("sounds").ToList();
        var band = files.Single(f => Path.GetFileName(f) == "instruments.json");
        var code = workshop.CodeHash("Sounds", "../../src/Thornvale.Stage/Sound") + Workshop.Hash(File.ReadAllText(band));
        var instruments = new Lazy<Dictionary<string, Instrument>>(() => Read<Dictionary<string, Instrument>>(File.ReadAllText(band), band));
        foreach (var file in files.Where(f => f != band))
        {
            var text = File.ReadAllText(file);
            if (Path.GetFileName(Path.GetDirectoryName(file)) == "music")
            {
                // The lobby is heard at once; the rest may come later.
                var name = Path.GetFileNameWithoutExtension(file);
                yield return new(name == "MusicMenu" ? "local_sounds" : "remote_music", "sound", name, "adpcm", code + text,
                    () => Encode(Play(instruments.Value, Read<MusicRecipe>(text, file)), stereo: true));
            }
            else
                foreach (var (name, recipe) in JsonNode.Parse(text, documentOptions: Workshop.Json)!.AsObject())
                {
                    var own = recipe!.ToJsonString();
                    yield return new("local_sounds", "sound", name, "adpcm", code + own,
                        () => Encode(Play(instruments.Value, Read<SoundRecipe>(own, file)), stereo: false));
                }
        }
    }

    static T Read<T>(string text, string file)
    {
        try { return JsonSerializer.Deserialize<T>(text, Json)!; }
        catch (JsonException e) { throw new ContentException($"{file}({e.LineNumber + 1}): {e.Message}"); }
    }

    public static Recording Play(IReadOnlyDictionary<string, Instrument> instruments, SoundRecipe recipe)
    {
        var recording = new Recording(recipe.Loop);
        var synthesiser = new Synthesiser(instruments, recording);
        foreach (var note in recipe.Notes) synthesiser.Play(Note.Parse(note));
        recording.AddRoom(recipe.Room, recipe.Ring);
        recording.Master(EffectLevel + recipe.Level);
        return recording;
    }

    public static Recording Play(IReadOnlyDictionary<string, Instrument> instruments, MusicRecipe recipe)
    {
        var (notes, length) = Composer.Write(recipe);
        var recording = new Recording(length);
        var synthesiser = new Synthesiser(instruments, recording);
        foreach (var note in notes) synthesiser.Play(note);
        recording.AddRoom(recipe.Room, recipe.Ring);
        recording.Master(MusicLevel + recipe.Level);
        return recording;
    }

    static Made Encode(Recording sound, bool stereo)
    {
        int channels = stereo ? 2 : 1;
        return new(Adpcm.Encode(sound.ToSamples(stereo), channels),
            JsonSerializer.Serialize(new SoundReader.Measures(Recording.Rate, channels, sound.Length), Json));
    }
}
