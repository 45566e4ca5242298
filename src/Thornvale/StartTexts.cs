using Thornvale.Client.Services.Localization;
using Thornvale.Stage;

namespace Thornvale;

/// <summary>What the program says before there is a game: in the language that the player has chosen in it, or else in that of his system.</summary>
static class StartTexts
{
    /// <param name="data">The folder of his settings.</param>
    public static LocalizationManager Open(string data)
    {
        var log = new MemoryLog();
        return new(ReadSettings(), new([typeof(LocalizationManager).Assembly, typeof(StartTexts).Assembly]), log);

        SettingsStore ReadSettings()
        {
            try { return new(Path.Combine(data, "settings.json"), log); }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                return new(); // that may be the very trouble of which the player is to be told
            }
        }
    }
}
