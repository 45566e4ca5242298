using System.Runtime.Loader;
using Thornvale.Layouts;
using Thornvale.Stage;

// Thornvale.Layouts <list>: checks the layout files of one project, the keys of texts in its code, and the names that it and what it references give.
// Each line of the list says what a file is, then its path.
// Thornvale.Layouts --missing <language>: lists what is not translated yet.
if (args is ["--missing", var language])
{
    foreach (var text in Translations.Missing(language)) Console.WriteLine(text);
    return 0;
}
var given = File.ReadAllLines(args[0]).Select(line => line.Split(' ', 2)).ToLookup(words => words[0], words => words[1]);
var references = given["reference"].ToLookup(path => Path.GetFileNameWithoutExtension(path));
AssemblyLoadContext.Default.Resolving += (context, name) => references[name.Name!].FirstOrDefault() is { } path ? context.LoadFromAssemblyPath(path) : null;

var engine = typeof(Templates).Assembly;
var assemblies = given["assembly"].Concat(given["reference"].Where(path => Path.GetFileName(path).StartsWith("Thornvale.", StringComparison.Ordinal)))
    .Select(path => AssemblyLoadContext.Default.LoadFromAssemblyPath(path))
    .Where(assembly => assembly == engine || assembly.GetReferencedAssemblies().Any(name => name.Name == engine.GetName().Name)).ToArray();
var keys = given["texts"].SelectMany(path => TextFile.Read(path).Select(text => text.Key)).ToHashSet();
var hasFailed = Tell([.. new Duplicates(given["repository"].First(), assemblies).Find(), .. given["code"].SelectMany(new TextKeys(keys).Check),
    .. given["translation"].SelectMany(Translations.Check)]);
if (hasFailed || !given["layout"].Any()) return Environment.ExitCode;

using var assets = given["content"].Any(Directory.Exists) ? new Assets(new MemoryLog()) : null;
assets?.AddFolder(given["content"].First(), "*");
var templates = new Templates(assets, assemblies);
foreach (string path in given["layout"]) templates.Replace(path);
Tell(templates.Check(given["layout"].Select(path => Path.GetFileNameWithoutExtension(path)), keys.Count > 0 ? keys : null).Select(error => error.ToString()));
return Environment.ExitCode;

static bool Tell(IEnumerable<string> errors)
{
    foreach (var error in errors)
    {
        Console.WriteLine(error);
        Environment.ExitCode = 1;
    }
    return Environment.ExitCode != 0;
}
