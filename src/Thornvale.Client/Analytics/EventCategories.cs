namespace Thornvale.Client.Analytics;

public static class EventCategories
{
    public const string GAME = "game";
    public const string SETTINGS = "settings";
    public const string GAME_PREPARATION = "game_preparation";
    public const string GUILD = "guild";
    public const string STORY = "story";
    public const string PORTAL = "portal";
    public const string SHOP = "shop";
    public const string STARS = "stars";
    public const string NEW_FEATURE = "new_feature";
    public const string INDEX = "index";
    public const string HELP = "help";
    public const string EVENT = "event";
    public const string PROFILE = "profile";
    public const string FUSION = "fusion";
    public const string PVP = "pvp";
    public const string TIMER = "timer";
    public const string CODE = "code";
    public const string NOTIFICATION = "notification";
    public const string AWAKE = "awake";
    public const string CRM = "crm";
    public const string DEEP_LINK = "deep_link";
    public const string GUILD_WAR = "guild_war";
    public const string ADS = "ads";
    public const string TOURNAMENT = "tournament";
    public const string DRAGONS = "dragons";
    public const string CHAT = "chat";
    public const string SPARRING = "sparring";
    public const string CONNECTION = "connection";
}
