namespace Thornvale.Guilds;

/// <summary>What a guild says of itself, as long as somebody thinks about it.</summary>
public sealed record GuildDraft
{
    /// <summary>Those that a guild can choose.</summary>
    public static readonly IReadOnlyList<string> Banners =
    [
        "barbarians_banner", "forest_folk_banner", "imperium_banner", "imperium_v2_banner",
        "kr_poludnia_banner", "mroczni_banner", "mroczni_v2_banner", "slavic_banner",
    ];

    public string Name { get; init; } = "";
    public string Description { get; init; } = "";
    public string Banner { get; init; } = Banners[0];
    public bool IsOpen { get; init; } = true;
    public GuildLanguage Language { get; init; } = GuildLanguage.ENGLISH;

    public GuildType Type => IsOpen ? GuildType.Open : GuildType.InviteOnly;
    public string CountryCode => Language.ToString();

    public static GuildDraft Of(GuildDetails guild, LocalizationManager texts) => new()
    {
        Name = guild.Name, Description = texts.GetTextOrWords(guild.Description), Banner = guild.Banner, IsOpen = guild.Type == GuildType.Open,
        Language = Enum.TryParse<GuildLanguage>(guild.CountryCode, ignoreCase: true, out var language) ? language : GuildLanguage.ALL,
    };
}
