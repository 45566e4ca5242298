namespace Thornvale.Stage;

/// <summary>The program was started where nothing can show its window, such as on a server.</summary>
public sealed class NoDisplayException(string reason) : Exception($"There is no display to open a window on ({reason}).")
{
    public string Reason => reason;
}
