using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Server;
using Thornvale.Server.Storage;
using Thornvale.Stage;

namespace Thornvale;

/// <summary>Tells the player why the game does not start, and what he can do.</summary>
sealed class StartTrouble(string data)
{
    /// <summary>The systems' own numbers for a full disk.</summary>
    const int FullOnUnix = 28, FullOnWindows = unchecked((int)0x80070070);

    readonly LocalizationManager _texts = StartTexts.Open(data);

    /// <returns>Whether to try again.</returns>
    public bool Solve(Exception trouble)
    {
        switch (trouble)
        {
            case OtherWorldException other:
                var chosen = Ask(Describe(other), other.Way);
                if (chosen == 1) other.Go();
                return chosen != 2;
            case DamagedDataException damaged:
                var (hint, way) = damaged.Copied is { } copied
                    ? (_texts.GetText("start.copy", _texts.FormatAsPrettyDateWithTime(new DateTimeOffset(copied).ToUnixTimeSeconds())), "start.use_copy")
                    : (_texts.GetText("start.no_copy"), "start.begin_anew");
                var answer = Ask($"{Describe(damaged)}\n\n{hint}", way);
                if (answer != 1) return answer == 0;
                try { Database.Replace(damaged.File); }
                catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return Solve(e); } // the disk may be full
                return true;
            case StartException known:
                return Ask(Describe(known)) == 0;
            case InvalidDataException or FileNotFoundException or DirectoryNotFoundException or BadImageFormatException or DllNotFoundException:
                return Tell("start.damaged", trouble.Message.Split('\n')[0]); // where a library was looked for fills the screen
            case IOException { HResult: FullOnUnix or FullOnWindows }:
                return Tell("disconnected.disk.message", trouble.Message);
            case IOException or UnauthorizedAccessException:
                return Tell("start.no_access", trouble.Message);
            case { InnerException: not null } when trouble.GetBaseException() is DllNotFoundException missing:
                return Solve(missing);
            default:
                return Ask(trouble.Message) == 0;
        }
    }

    /// <param name="detail">The system's own words.</param>
    bool Tell(string key, string detail) => Ask($"{_texts.GetText(key)}\n\n{detail}") == 0;

    string Describe(StartException trouble) => _texts.GetText(trouble.Reason, trouble.About);

    /// <returns>0 to try again; the last one to quit.</returns>
    int Ask(string what, params string[] ways)
    {
        string[] answers = ["disconnected.reconnect", .. ways, "start.quit"];
        return SystemQuestion.Ask(_texts.GetText("start.trouble"), what, Array.ConvertAll(answers, answer => _texts.GetText(answer)));
    }
}
