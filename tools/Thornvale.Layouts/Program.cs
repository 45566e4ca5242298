using System.Runtime.Loader;
using System.Text.Json;
using Thornvale.Stage;

// Thornvale.Layouts <list>: checks the layout files of one project. Each line of the list says what a file is, then its path.
var given = File.ReadAllLines(args[0]).Select(line => line.Split(' ', 2)).ToLookup(words => words[0], words => words[1]);
var references = given["reference"].ToLookup(path => Path.GetFileNameWithoutExtension(path));
AssemblyLoadContext.Default.Resolving += (context, name) => references[name.Name!].FirstOrDefault() is { } path ? context.LoadFromAssemblyPath(path) : null;

var assemblies = given["assembly"].Concat(given["reference"].Where(path => Path.GetFileName(path).StartsWith("Thornvale.", StringComparison.Ordinal)))
    .Select(path => AssemblyLoadContext.Default.LoadFromAssemblyPath(path));
using var assets = given["content"].Any(Directory.Exists) ? new Assets(new MemoryLog()) : null;
assets?.AddFolder(given["content"].First(), "*");

var templates = new Templates(assets, assemblies);
foreach (string path in given["layout"]) templates.Replace(path);
var errors = templates.Check(given["layout"].Select(path => Path.GetFileNameWithoutExtension(path)), TextKeys());
foreach (var error in errors) Console.WriteLine(error);
return errors.Count == 0 ? 0 : 1;

IReadOnlySet<string>? TextKeys() => given["texts"].Any() ? given["texts"].SelectMany(path =>
{
    using var texts = JsonDocument.Parse(File.ReadAllBytes(path), new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
    return texts.RootElement.EnumerateObject().Select(text => text.Name).ToArray();
}).ToHashSet() : null;
