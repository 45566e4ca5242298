namespace Thornvale.Stage;

/// <summary>Where frames go. The tree does not know which one it has.</summary>
public interface IHost : IDisposable
{
    int Width { get; }
    int Height { get; }
    /// <summary>Draws the game as it is now.</summary>
    void Draw(Game game);
}
