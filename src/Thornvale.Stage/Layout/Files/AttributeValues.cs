using System.Globalization;
using System.Numerics;
using System.Reflection;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>Turns the text of an attribute into what the member wants.</summary>
sealed class AttributeValues(Templates templates, IAssets? assets)
{
    static readonly Dictionary<Type, Func<string, object>> Readers = new()
    {
        [typeof(string)] = text => text,
        [typeof(float)] = text => Number(text),
        [typeof(double)] = text => (double)Number(text),
        [typeof(int)] = text => int.TryParse(text, CultureInfo.InvariantCulture, out int n) ? n : throw new FormatException("a whole number is wanted"),
        [typeof(long)] = text => long.TryParse(text, CultureInfo.InvariantCulture, out long n) ? n : throw new FormatException("a whole number is wanted"),
        [typeof(bool)] = text => bool.TryParse(text, out bool b) ? b : throw new FormatException("true or false is wanted"),
        [typeof(Vector2)] = text => Numbers(text) is { Length: 1 or 2 } n ? new Vector2(n[0], n[^1])
            : throw new FormatException("one or two numbers are wanted"),
        [typeof(Sides)] = text => Sides.Of(Numbers(text)),
        [typeof(SKColor)] = text => Palette.Find(text) ?? throw Unknown("colour", text, Palette.ByName.Keys),
        [typeof(Ease)] = text => Eases.ByName.TryGetValue(text, out var ease) ? ease
            : char.IsLetter(text.FirstOrDefault()) ? throw Unknown("ease", text, Eases.ByName.Keys) : (Ease)AnimationCurve.Parse(text).Evaluate,
    };

    public object? Convert(string text, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (Readers.TryGetValue(type, out var read)) return read(text);
        if (type == typeof(Template)) return templates.Get(text);
        if (type.IsEnum) return Enum.TryParse(type, text.Replace('|', ','), true, out var value) ? value : throw Unknown(type.Name, text, Enum.GetNames(type));
        if (ComponentField.ItemOf(type) is { } item) return List(text, type, item);
        if (type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)]) is { } parse)
            try { return parse.Invoke(null, [text]); }
            catch (TargetInvocationException e) { throw new FormatException(e.InnerException!.Message); }
        return Asset(text, type);
    }

    /// <summary>While files are checked, assets are only asked for by name.</summary>
    object? Asset(string text, Type type)
    {
        if (assets == null) return templates.Checks ? null : throw Unknown(type.Name, text, []);
        if (!templates.Checks) return assets.Get(type, text);
        return assets.Has(type, text) ? null : throw Unknown(type.Name, text, assets.Names(type));
    }

    /// <summary>Items have a comma between them.</summary>
    object? List(string text, Type type, Type item)
    {
        var values = text.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(t => Convert(t, item));
        return ComponentField.ListOf(type, item, [.. values]);
    }

    static FormatException Unknown(string kind, string text, IEnumerable<string> names) => new($"there is no {kind} '{text}'{Suggestion.For(text, names)}");
    static float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out float n) ? n : throw new FormatException("a number is wanted");
    static float[] Numbers(string text) => [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Number)];
}
