using System.Globalization;
using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Heroes;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Ui.Navigation;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;
using static Thornvale.Client.Ui.Navigation.ApplicationFeatures;

namespace Thornvale.Client.Services.Experiments;

/// <summary>Reports, for players in an experiment, which part of the interface they are in and where they click.</summary>
public sealed class UeClickPublisher(AnalyticsManager analytics, NavigationManager navigation, BackButtonManager places, UeQorService service, Game game,
    TimeProvider time, ITutorialManager tutorials) : ITick
{
    long? _start;
    bool _wasDown;

    public void Tick(float dt)
    {
        var pressed = game.Input.IsDown && !_wasDown;
        _wasDown = game.Input.IsDown;
        if (!service.SendClicks) return;
        if (_start == null)
        {
            _start = time.GetTimestamp();
            Send(GamePreparationEvents.TagKeyword.INIT);
        }
        FollowPlayer();
        if (pressed) PublishClick();
    }

    void FollowPlayer()
    {
        var (before, now) = (service.GetActiveFunctional(), FindFunctional());
        if (now == before) return;
        service.SetActiveFunctional(now);
        Tag(before, "END");
        Tag(now, "START");
    }

    void Tag(UeFunctional functional, string end)
    {
        if (Enum.TryParse<GamePreparationEvents.TagKeyword>($"{functional}_{end}", out var keyword)) Send(keyword);
    }

    void Send(GamePreparationEvents.TagKeyword keyword) => analytics.Send(analytics.GamePreparationEvents.Tag(keyword, Ticks));

    long Ticks => time.GetElapsedTime(_start!.Value).Ticks;

    UeFunctional FindFunctional()
    {
        if (tutorials.IsActive) return UeFunctional.TUTORIAL;
        var choosesTeam = navigation.CurrentElement is INavigationElementStageDetails { IsTeamSelection: true };
        return navigation.CurrentElementName switch
        {
            LOBBY => UeFunctional.NAVIGATION,
            PLAYER_PROFILE or REFERRALS => UeFunctional.PLAYER_PROFILE,
            EVENTS or CHALLENGES or EVENT_BATTLE or BATTLE_EVENTS => choosesTeam ? UeFunctional.TEAM_SELECTION : UeFunctional.EVENTS,
            CHAT => UeFunctional.CHAT,
            SHOP or MARKET => UeFunctional.SHOP,
            HEROES => (places.GetActiveParameters() as HeroesSceneParameters)?.OpenMode switch
            {
                Mode.EQUIPMENT => UeFunctional.GEAR_CRAFT,
                Mode.LEVEL_UP or Mode.ASCENSION or Mode.SKILLS_LEVEL_UP or Mode.SKILL_TREE or Mode.SACRIFICE_DUPLICATE_HEROES => UeFunctional.SIDE_PROGRESSION,
                _ => UeFunctional.HEROES,
            },
            MISSIONS or PATH_OF_DESTINY => UeFunctional.MISSIONS,
            SCROLLS_ALTAR => UeFunctional.ALTAR,
            GUILD_WAR or GUILD_WAR_BATTLE or PVP_BATTLE or PVP => choosesTeam ? UeFunctional.TEAM_SELECTION : UeFunctional.PVP,
            INDEX => UeFunctional.LEXICON,
            REGION_MAP or HEX_MAP => UeFunctional.MAIN_PROGRESSION,
            ARENA => UeFunctional.SIDE_PROGRESSION,
            INBOX or CALENDARS => UeFunctional.INBOX,
            CAMPAIGN_BATTLE or DUNGEON_BATTLE or COMPETITION_BATTLE => choosesTeam ? UeFunctional.TEAM_SELECTION : UeFunctional.VICTORY,
            TITAN_BATTLE => choosesTeam ? UeFunctional.TEAM_SELECTION : UeFunctional.DEFEAT,
            _ => service.GetActiveFunctional(),
        };
    }

    /// <summary>What was hit is the first button there, or else whatever is on top.</summary>
    void PublishClick()
    {
        var hit = game.Input.ObjectsAt(game.Input.Position);
        var clicked = hit.Find(part => part.Get<Button>() != null) ?? hit.FirstOrDefault();
        var id = clicked == null ? "unknown" : string.Create(CultureInfo.InvariantCulture, $"{clicked.Name}-{clicked.GetHashCode()}");
        var place = game.Input.Position / game.Size;
        analytics.Send(analytics.GamePreparationEvents.Click(clicked == null ? "unknown" : $"/{clicked.Path}", id, place.X, place.Y, Ticks));
    }
}
