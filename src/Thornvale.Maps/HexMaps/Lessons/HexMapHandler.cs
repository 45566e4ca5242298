using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Maps.HexMaps.Lessons;

/// <summary>Leads a lesson on the map of a region.</summary>
public abstract class HexMapHandler(LessonRunner runner) : LessonHandler<HexScene>(runner)
{
    public virtual void HexClicked(string hexName) { }

    /// <returns>Whether the lesson leads the battle itself.</returns>
    public virtual bool StartBattle(string mapId, Difficulty difficulty, string hexName) => false;
}
