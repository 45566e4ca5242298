using Thornvale.Client.Services.Calendars;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>
/// When the lessons are over, red dots lead newcomers on, to one place after the other: while news waits at one, the later ones keep quiet.
/// With each level one more of them calls in any case.
/// </summary>
public sealed class FirstCalls(Gamestate gamestate, CalendarsService calendars)
{
    /// <summary>In the order in which they call. From level 2 on the second one does in any case, from level 3 on the third one, and so on.</summary>
    public enum Place { ALTAR, HEROES, CALENDAR, LEXICON, OTHERS }

    bool IsNewTo(Place place) =>
        gamestate is { GameProperties.SelectedFirstHero.Length: > 0, Commander: { Prestige: 0, Level: var level } } && level <= (int)place;

    /// <summary>Another place comes first.</summary>
    public bool IsQuiet(Place place) => IsNewTo(place) && Enum.GetValues<Place>().Any(other => other < place && Waits(other));

    bool Waits(Place place) => place switch
    {
        Place.ALTAR => Waits<LootboxNotificationDetails>(),
        Place.HEROES => Waits<HeroListNotificationDetails>(),
        Place.CALENDAR => calendars.HasPrizeToClaim(),
        Place.LEXICON => Waits<NewHeroNotificationDetails>(),
        _ => false,
    };

    bool Waits<T>() where T : InGameNotificationDetails => gamestate.NotificationCollection.Has<T>();
}
