using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Client.Ui.Navigation;

/// <summary>
/// Where something waits for the player. Whatever leads there asks here for its red dot, so that none leads to nothing. What he has earned calls at once; newcomers
/// hear of all other news from one place after the other.
/// </summary>
public sealed class RedDots(FeatureGuide guide, FirstCalls firstCalls, ApplicationFeaturesMap features, IEnumerable<RedDot> dots)
{
    readonly ILookup<Destination, RedDot> _dots = dots.ToLookup(dot => dot.Way);

    public bool IsOn(Destination way) => guide.IsOpen(way) && (way == Destinations.Lobby
        ? features.Tiles.Any(tile => IsOn(tile.Way))
        : _dots[way].Any(dot => dot.Waits() && (dot.IsPrize || !firstCalls.IsQuiet(PlaceOf(way)))));

    static FirstCalls.Place PlaceOf(Destination way) => way.Feature switch
    {
        ApplicationFeatures.SCROLLS_ALTAR => FirstCalls.Place.ALTAR,
        ApplicationFeatures.HEROES => FirstCalls.Place.HEROES,
        ApplicationFeatures.CALENDARS => FirstCalls.Place.CALENDAR,
        ApplicationFeatures.INDEX => FirstCalls.Place.LEXICON,
        _ => FirstCalls.Place.OTHERS,
    };
}
