namespace Thornvale.Maps.Regions;

/// <summary>Under which name the server remembers that a region or a feature was introduced to the player.</summary>
public static class RegionContents
{
    /// <summary>The regions in the order of the campaign; each has a content for each difficulty.</summary>
    static readonly string[] Regions =
    [
        "silverhorn", "naporia", "sands_of_audun", "kuuma_desert", "edenfall", "whiteleaf_forest",
        "delamere_willderness", "yukon", "caldbeck_waste", "fulbeck_pass", "tenebrus", "the_forsaken_expanse",
    ];

    public static ContentType ConvertToContentType(string id, Difficulty difficulty) => id switch
    {
        "ashen_woods" => ContentType.ASHEN_WOODS_FEATURE,
        "profaned_grove" => ContentType.PROFANED_GROVE_FEATURE,
        "witch_rift" => ContentType.WITCH_RIFT_FEATURE,
        _ when Array.IndexOf(Regions, id) is >= 0 and var region && difficulty is >= Difficulty.NORMAL and <= Difficulty.INFERNO =>
            ContentType.SILVERHORN_NORMAL_FEATURE + region * 4 + (difficulty - Difficulty.NORMAL),
        _ => ContentType.NONE,
    };
}
