namespace Thornvale.Client.Services.Resources;

/// <summary>The names of all dusts that awaken heroes: a kind and a size, such as "stardust_red_small". Nobody is grey, so no dust is.</summary>
public static class DustUtils
{
    public static IReadOnlyList<string> Kinds { get; } =
        ["stardust_red", "stardust_green", "stardust_blue", "stardust_yellow", "stardust_purple", "moondust", "stardust_rainbow"];
    public static IReadOnlyList<string> Sizes { get; } = ["small", "medium", "big"];

    public static bool IsDustSmall(string name) => Kinds.Any(kind => name == $"{kind}_small");
}
