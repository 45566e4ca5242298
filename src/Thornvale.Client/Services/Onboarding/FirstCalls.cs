using Thornvale.Client.Services.Calendars;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>
/// When the lessons are over, red dots lead newcomers on, to one place after the other: while news waits at one, the later ones keep quiet.
/// Whoever has played a little longer sees them all.
/// </summary>
public sealed class FirstCalls(Gamestate gamestate, CalendarsService calendars)
{
    /// <summary>In the order in which they call.</summary>
    public enum Place { ALTAR, HEROES, CALENDAR, LEXICON, OTHERS }

    const int LastLevel = 2;

    bool IsNew => gamestate.GameProperties.SelectedFirstHero.Length > 0 && gamestate.Commander is { Prestige: 0, Level: <= LastLevel };

    /// <summary>Another place comes first.</summary>
    public bool IsQuiet(Place place) => IsNew && Enum.GetValues<Place>().Any(other => other < place && Waits(other));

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
