using Thornvale.Stage;

namespace Thornvale.Benchmarks.Stage;

/// <summary>The built pictures, figures and fonts.</summary>
static class Content
{
    public static readonly Assets Assets = Open();

    static Assets Open()
    {
        var assets = new Assets(new MemoryLog());
        assets.AddFolder(Path.Combine(AppContext.BaseDirectory, "content"), "*");
        return assets;
    }
}
