using System.Xml.Linq;

namespace Thornvale.Stage;

/// <summary>
/// Builds the plain objects of layout files: an element with the name of a class that is no component fills a field of that
/// class, or a list of it. It is built once for all instances, so nobody may change it.
/// </summary>
sealed class PlainObjects(Templates templates)
{
    /// <summary>Whether the element means an object for this field.</summary>
    public static bool Fits(XElement x, ComponentField field) => !field.OneType.IsAbstract && field.OneType.Name == x.Name.LocalName;

    public object? Build(XElement x, Type type)
    {
        if (!type.IsValueType && type.GetConstructor(Type.EmptyTypes) == null)
        {
            templates.Fail(x, $"{type.Name} needs a constructor without parameters");
            return null;
        }
        object o = Activator.CreateInstance(type)!;
        var fields = ComponentFields.Of(type).Values;
        foreach (var a in x.Attributes())
            if (a.Name == "id") continue;
            else if (fields.TryGetValue(a.Name.LocalName, out var field)) field.Set(o, templates.Read(a, field));
            else templates.Fail(a, $"{type.Name} has no '{a.Name}'{Suggestion.For(a.Name.LocalName, fields.Keys)}");
        foreach (var group in x.Elements().GroupBy(e => e.Attribute("id")?.Value.Replace("[]", "") ?? ""))
            if (fields.TryGetValue(group.Key, out var field) && group.All(e => Fits(e, field)))
                field.Set(o, Value(field, [.. group.Select(e => Build(e, field.OneType))]));
            else templates.Fail(group.First(), $"{type.Name} has no '{group.Key}' for a <{group.First().Name}>{Suggestion.For(group.Key, fields.Keys)}");
        return o;
    }

    /// <summary>The objects as the field wants them: one, an array or a list.</summary>
    public static object? Value(ComponentField field, IReadOnlyList<object?> objects) =>
        field.ItemType is { } item ? ComponentField.ListOf(field.Type, item, objects) : objects[^1];
}
