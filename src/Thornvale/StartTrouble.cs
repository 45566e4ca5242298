using Thornvale.Server.Storage;
using Thornvale.Stage;

namespace Thornvale;

/// <summary>Tells the player why the game does not start, and what he can do.</summary>
static class StartTrouble
{
    /// <summary>The systems' own numbers for a disk that can only be read.</summary>
    const int ReadOnlyOnUnix = 30, ReadOnlyOnWindows = unchecked((int)0x80070013);
    const string Title = "Thornvale does not start", TryAgain = "Try again", Quit = "Quit";

    /// <returns>Whether to try again.</returns>
    public static bool Solve(Exception trouble)
    {
        if (trouble is UnauthorizedAccessException or IOException { HResult: ReadOnlyOnUnix or ReadOnlyOnWindows })
            return SystemQuestion.Ask(Title, $"{trouble.Message}\n\nThe game has to read and write there.", TryAgain, Quit) == 0;
        if (trouble is OtherWorldException other)
        {
            var chosen = SystemQuestion.Ask(Title, other.Message, TryAgain, other.Way, Quit);
            if (chosen == 1) other.Go();
            return chosen != 2;
        }
        if (trouble is not DamagedDataException damaged) return SystemQuestion.Ask(Title, trouble.Message, TryAgain, Quit) == 0;
        var (hint, way) = damaged.Copied is { } copied
            ? ($"There is a copy of {copied.ToLocalTime():f}. What happened since then would be lost.", "Use the copy")
            : ("There is no copy of it yet.", "Begin anew");
        var answer = SystemQuestion.Ask(Title, $"{damaged.Message}\n\n{hint}", TryAgain, way, Quit);
        if (answer != 1) return answer == 0;
        try { Database.Replace(damaged.File); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return Solve(e); } // the disk may be full
        return true;
    }
}
