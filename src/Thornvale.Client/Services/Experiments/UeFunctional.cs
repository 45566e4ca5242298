namespace Thornvale.Client.Services.Experiments;

/// <summary>The parts of the interface that an experiment tells apart.</summary>
public enum UeFunctional
{
    NONE = -1,
    TEAM_SELECTION, NAVIGATION, PLAYER_PROFILE, EVENTS, CHAT, SHOP, HEROES, MISSIONS, ALTAR, PVP, LEXICON, MAIN_PROGRESSION, SIDE_PROGRESSION, GEAR_CRAFT,
    INBOX, TUTORIAL, VICTORY, DEFEAT,
    LAST,
}
