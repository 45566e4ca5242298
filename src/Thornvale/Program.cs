using Thornvale;

string? Option(string name) => Array.IndexOf(args, name) is >= 0 and var i && i + 1 < args.Length && !args[i + 1].StartsWith('-') ? args[i + 1] : null;

// --gallery [layout file] [--sources folder] [--shot picture.png]
if (args.Contains("--gallery"))
{
    var gallery = new Gallery(Option("--gallery"), Option("--sources"));
    if (Option("--shot") is { } picture) gallery.Shoot(picture); else gallery.Run();
    return;
}
Console.WriteLine("Thornvale");
