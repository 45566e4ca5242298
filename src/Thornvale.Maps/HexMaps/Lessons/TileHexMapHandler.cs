using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Maps.HexMaps.Lessons;

/// <summary>A word about a place that the player meets for the first time. Its details wait until it is said.</summary>
public sealed class TileHexMapHandler(LessonRunner runner) : HexMapHandler(runner)
{
    protected override IEnumerable<LessonStep> Steps(IOnboarding lesson, HexScene screen)
    {
        screen.Map.SuppressContentPanel(true);
        yield return new("Begin") { Words = lesson.HexMapMessage };
        screen.Map.SuppressContentPanel(false);
    }
}
