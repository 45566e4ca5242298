namespace Thornvale.Stage.Tests;

static class Faces
{
    static readonly Assets Content = Open();

    /// <summary>Gives a game the type faces and pictures of the content.</summary>
    public static Game WithFonts(this Game game)
    {
        game.Fonts.Load(Content);
        return game;
    }

    static Assets Open()
    {
        var assets = new Assets(new MemoryLog());
        assets.AddFolder(Path.Combine(AppContext.BaseDirectory, "content"));
        return assets;
    }
}
