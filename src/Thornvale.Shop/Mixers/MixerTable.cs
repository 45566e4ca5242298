using Thornvale.Client.Contracts.Market;
using Thornvale.Client.Services.Resources;
using static Thornvale.Client.Analytics.MixerEvents;
using static Thornvale.Client.Contracts.Market.MixersFeatureParameters.Type;

namespace Thornvale.Shop;

/// <summary>What can be chosen on a tab of the mixer. The server's recipes tell what it takes and gives.</summary>
/// <param name="Label">All texts are keys.</param>
/// <param name="CannotSelect">Said of things that nothing is made of.</param>
public sealed record MixerTable(MixersFeatureParameters.Type Type, MixerTab ReportedAs, string Label, string MixButton, string CannotSelect,
    IReadOnlyList<MixerCategory> Categories)
{
    /// <summary>In the order of the tabs. Dragon food is made in another pot than dust.</summary>
    public static IReadOnlyList<MixerTable> All { get; } =
    [
        new(DUST_SIZE, MixerTab.Dust_mixer, "heroes.mixer.size", "heroes.mixer.button_mix", "heroes.mixer.toast",
            [.. DustUtils.Kinds.Select(kind => Growing([.. DustUtils.Sizes.Select(size => $"{kind}_{size}")]))]),
        new(DUST_RAINBOW, MixerTab.Dust_converter, "heroes.mixer.color", "heroes.mixer.button_mix", "", [.. DustUtils.Sizes.Select(OfRainbow)]),
        Food("fruit", DragonFood.Fruits),
        Food("meat", DragonFood.Meats),
    ];

    static MixerTable Food(string kind, IReadOnlyList<string> grades) =>
        new(DRAGON_FOOD, MixerTab.Dragon_mixer, $"dragons.resources_mixer.resource_{kind}.name", "dragons.resources_mixer.convert_button",
            "dragons.resources_mixer.cannot_convert.toast", [Growing(grades)]);

    /// <summary>Each makes the next one; nothing comes after the last.</summary>
    static MixerCategory Growing(IReadOnlyList<string> items) =>
        new(items[0], [.. items.Select((item, place) => new MixerItem(item, place + 1 < items.Count ? $"{item}_to_{items[place + 1].Split('_')[^1]}" : ""))]);

    static MixerCategory OfRainbow(string size) => new($"stardust_rainbow_{size}",
        [.. DustUtils.Kinds.Where(kind => kind != "stardust_rainbow").Select(kind => new MixerItem($"{kind}_{size}", $"rainbow_{size}_to_{kind.Split('_')[^1]}"))]);
}

/// <param name="Icon">The item whose picture stands for it.</param>
public sealed record MixerCategory(string Icon, IReadOnlyList<MixerItem> Items);

/// <param name="MixId">Its recipe; without one it is only shown.</param>
public sealed record MixerItem(string Name, string MixId);
