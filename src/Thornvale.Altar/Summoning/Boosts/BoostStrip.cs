using Thornvale.Altar.Summoning.Heroes;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Summoning;

namespace Thornvale.Altar.Summoning.Boosts;

/// <summary>What makes scrolls better now, whatever it is, and until when.</summary>
public sealed class BoostStrip(ScrollsBoostService boosts, ScrollsService scrolls, GameConfig config, WindowStack windowStack, CreatureWindowManager creatureWindows,
    LocalizationManager texts, SignalBus signals, IOnboardingState onboarding) : SelectableModelBase
{
    public event Action? OnChange;

    /// <summary>Nothing on an ordinary day, nor while a lesson wants all attention.</summary>
    public ActiveScrollBoost? Boost { get; private set; }

    /// <summary>The key of a text.</summary>
    public string Label => Boost?.LabelText ?? Words.Label;

    /// <summary>The heroes who come more often, when it is about them.</summary>
    public IReadOnlyList<CreatureConfig> Heroes =>
        [.. (Boost?.Groups ?? []).SelectMany(group => group.Heroes).Distinct().Select(config.CreaturesConfig.GetCreatureConfig).OfType<CreatureConfig>()];

    (string Label, string Title, string Description) Words => Boost?.Type switch
    {
        ScrollBoostType.RARITY_BOOST or ScrollBoostType.RARITY_BOOST_ASTRAL =>
            ("double_chance_boost.normal_legend", "double_chance_boost_normal_window.header", "double_chance_boost_normal_window.description"),
        ScrollBoostType.FREE_BLESSING or ScrollBoostType.FREE_BLESSING_ASTRAL =>
            ("blessing_boost.free_blessing_normal", "blessing_boost_window.header", "blessing_boost_window.description"),
        _ => ("scroll_screen.labels.drop_rate_boost_header", "altar.new_summon_boost.label", "altar.new_summon_boost.description"),
    };

    public override void Selected()
    {
        Refresh();
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(Refresh));
        DisposeOnDeselect(signals.Subscribe<OnConfigChangedSignal>(Refresh));
    }

    public void Refresh()
    {
        Boost = onboarding.IsActive ? null : boosts.GetActiveBoost();
        OnChange?.Invoke();
    }

    public void ShowHero(CreatureConfig hero) => creatureWindows.OpenBasicHeroWindow(hero, CreatureWindowLocation.ALTAR).Forget();

    public Task OpenInfoWindow() => Boost is not { } boost ? Task.CompletedTask : windowStack.Push(new PotentialHeroesWindow2(windowStack)
    {
        Title = boost.WindowTitle ?? Words.Title, Description = boost.Description ?? Words.Description, DescriptionParameters = [Chances(boost)],
        Icon = AssetPaths.BoostIconBig(boost.Type), Heroes = boost.Groups.Length > 0 ? Task.FromResult(Heroes) : FindLegends(boost.Type), ShowHero = ShowHero,
    });

    /// <summary>How often the heroes of its groups come among those of their rarity, or how much more often a rarity does.</summary>
    string Chances(ActiveScrollBoost boost) => boost.Groups.Length == 0 ? texts.FormatAsPercent(boost.Multiplier - 1) : string.Join("\n",
        from part in boost.Groups
        from hero in part.Heroes
        let rarity = config.CreaturesConfig.GetCreatureConfig(hero)?.Rarity ?? default
        where rarity != default
        group part by rarity into parts
        orderby parts.Key descending
        let ownWords = parts.Select(part => part.Description).FirstOrDefault(words => !string.IsNullOrEmpty(words))
        select texts.GetText(ownWords ?? $"altar.new_summon_boost.{parts.Key}".ToLowerInvariant(), texts.FormatAsPercent(parts.Max(part => part.Chance))));

    async Task<IReadOnlyList<CreatureConfig>> FindLegends(ScrollBoostType type)
    {
        var boosted = scrolls.GetBoostedScrolls(type);
        var pools = await scrolls.GetHeroesFromScrolls();
        return [.. boosted.SelectMany(scroll => pools.GetValueOrDefault(scroll, [])).Distinct()
            .Select(config.CreaturesConfig.GetCreatureConfig).OfType<CreatureConfig>().Where(hero => hero.Rarity == CreatureRarity.LEGENDARY)
            .OrderBy(hero => hero.Color).ThenBy(hero => hero.AppearanceId, StringComparer.Ordinal)];
    }
}
