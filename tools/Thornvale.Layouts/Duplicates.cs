using System.Reflection;
using System.Text.RegularExpressions;
using Thornvale.Stage;

namespace Thornvale.Layouts;

/// <summary>
/// Finds what was named twice: the game knows layout files, component classes and texts by their names alone, and would not start.
/// Features that don't know each other meet in the program, so its build finds what theirs cannot.
/// </summary>
sealed class Duplicates(string repository, IReadOnlyCollection<Assembly> assemblies)
{
    sealed record Place(string Name, string File, int Line = 1);

    /// <summary>A line for each second place, in the form that the build and editors turn into a link.</summary>
    public IEnumerable<string> Find() => [.. Twice("layout files", LayoutFiles()), .. Twice("components", Components()), .. Twice("texts", Texts())];

    static IEnumerable<string> Twice(string what, IEnumerable<Place> all) =>
        from places in all.GroupBy(place => place.Name)
        from other in places.Skip(1)
        select $"{other.File}({other.Line},1): error LAYOUT: two {what} are named {other.Name}; the other one is {places.First().File}({places.First().Line})";

    IEnumerable<Place> LayoutFiles() => Sources("layouts/[^/]*/(.*)").Select(file => new Place(Path.GetFileNameWithoutExtension(file), file));

    IEnumerable<Place> Texts() => Sources("texts/(.*texts.en.json)").SelectMany(file => TextFile.Read(file).Select(text => new Place(text.Key, file, text.Line)));

    IEnumerable<Place> Components() =>
        from types in assemblies.SelectMany(assembly => assembly.GetTypes()).Where(Templates.IsComponent).GroupBy(type => type.Name)
        where types.Count() > 1
        from type in types
        select Declaration(type);

    /// <summary>The files that the assemblies carry under names like this one.</summary>
    IEnumerable<string> Sources(string pattern) =>
        from assembly in assemblies
        from resource in assembly.GetManifestResourceNames()
        let match = Regex.Match(resource, $"^{pattern}$")
        where match.Success
        select Path.Combine(Folder(assembly), match.Groups[1].Value);

    string Folder(Assembly assembly) =>
        new[] { "src", "tests" }.Select(place => Path.Combine(repository, place, assembly.GetName().Name!)).First(Directory.Exists);

    Place Declaration(Type type)
    {
        foreach (var file in Directory.EnumerateFiles(Folder(type.Assembly), "*.cs", SearchOption.AllDirectories))
        {
            var text = File.ReadAllText(file);
            if (text.Contains($"namespace {type.Namespace};") && Regex.Match(text, $@"\bclass {type.Name}\b") is { Success: true } found)
                return new(type.Name, file, 1 + text.AsSpan(0, found.Index).Count('\n'));
        }
        return new(type.Name, type.FullName!);
    }
}
