using System.Runtime.CompilerServices;
using Thornvale.Content.Building;

namespace Thornvale.Content.Tests;

static class Repository
{
    public static readonly Workshop Workshop = new(Find());

    static string Find([CallerFilePath] string file = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, "..", ".."));
}
