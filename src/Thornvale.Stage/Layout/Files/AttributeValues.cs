using System.Collections;
using System.Globalization;
using System.Numerics;
using System.Reflection;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>Turns the text of an attribute into what the member wants.</summary>
sealed class AttributeValues(Templates templates, IAssets? assets)
{
    readonly Dictionary<(Type, string), object> _named = [];

    public void Add(Type type, string name, object value) => _named[(type, name)] = value;

    public object? Convert(string text, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return text;
        if (type == typeof(float)) return Number(text);
        if (type == typeof(int)) return int.TryParse(text, CultureInfo.InvariantCulture, out int i) ? i : throw new FormatException("a whole number is wanted");
        if (type == typeof(bool)) return bool.TryParse(text, out bool b) ? b : throw new FormatException("true or false is wanted");
        if (type == typeof(double)) return (double)Number(text);
        if (type == typeof(long)) return long.Parse(text, CultureInfo.InvariantCulture);
        if (type == typeof(SKColor)) return Palette.Find(text) ?? throw new FormatException($"there is no colour '{text}'{Suggestion.For(text, Palette.ByName.Keys)}");
        if (type == typeof(Vector2)) return Numbers(text) is { Length: 1 or 2 } n ? new Vector2(n[0], n[^1]) : throw new FormatException("one or two numbers are wanted");
        if (type == typeof(Sides)) return Sides.Of(Numbers(text));
        if (type == typeof(Ease)) return Eases.ByName.TryGetValue(text, out var ease) ? ease : char.IsLetter(text[0]) ? throw new FormatException($"there is no ease '{text}'{Suggestion.For(text, Eases.ByName.Keys)}") : (Ease)AnimationCurve.Parse(text).Evaluate;
        if (type == typeof(Template)) return templates.Get(text);
        if (type.IsEnum) return Enum.TryParse(type, text.Replace('|', ','), true, out var value) ? value : throw new FormatException($"{type.Name} has no '{text}'{Suggestion.For(text, Enum.GetNames(type))}");
        if (_named.TryGetValue((type, text), out var named)) return named;
        if (List(text, type) is { } list) return list;
        if (type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)]) is { } parse)
            try { return parse.Invoke(null, [text]); }
            catch (TargetInvocationException e) { throw new FormatException(e.InnerException!.Message); }
        return Asset(text, type);
    }

    object? Asset(string text, Type type)
    {
        if (assets == null) return templates.Checks ? null : throw new FormatException($"there is no {type.Name} '{text}'{Suggestion.For(text, _named.Keys.Where(k => k.Item1 == type).Select(k => k.Item2))}");
        if (templates.Checks) return assets.Has(type, text) ? null : throw new FormatException($"there is no {type.Name} '{text}'{Suggestion.For(text, assets.Names(type))}");
        return assets.Get(type, text);
    }

    /// <summary>Items have a comma between them.</summary>
    object? List(string text, Type type)
    {
        var item = type.IsArray ? type.GetElementType() : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;
        if (item == null) return null;
        var values = text.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(t => Convert(t, item)).ToArray();
        var array = Array.CreateInstance(item, values.Length);
        for (int i = 0; i < values.Length; i++) array.SetValue(values[i], i);
        return type.IsArray ? array : Activator.CreateInstance(type, array);
    }

    static float Number(string text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float n) ? n : throw new FormatException("a number is wanted");
    static float[] Numbers(string text) => [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Number)];
}
