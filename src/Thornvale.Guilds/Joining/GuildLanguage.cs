namespace Thornvale.Guilds;

/// <summary>What a guild speaks, by the names that the server keeps.</summary>
public enum GuildLanguage { POLISH, ENGLISH, GERMAN, FRANCE, SPANISH, PORTUGUESE, ITALIAN, ALL }

public static class GuildLanguages
{
    /// <summary>The one of the player's game. Nothing for languages that no guild has.</summary>
    public static GuildLanguage? Of(string gameLanguage) => gameLanguage switch
    {
        "pl" => GuildLanguage.POLISH,
        "en" => GuildLanguage.ENGLISH,
        "de" => GuildLanguage.GERMAN,
        "fr" => GuildLanguage.FRANCE,
        "es" => GuildLanguage.SPANISH,
        "pt" => GuildLanguage.PORTUGUESE,
        "it" => GuildLanguage.ITALIAN,
        _ => null,
    };
}
