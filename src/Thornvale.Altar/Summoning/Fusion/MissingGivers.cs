using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Maps;
using Thornvale.Client.Services.Summoning;
using Status = Thornvale.Client.Contracts.Altar.FusionPanelIngredientStatus;

namespace Thornvale.Altar.Summoning.Fusion;

/// <summary>Tells why nobody can serve for an ingredient yet, and leads to where that can be changed.</summary>
public sealed class MissingGivers(Lazy<AltarFeature> altar, Lazy<FusionPanel> panel, FusionGivers givers, ScrollsService scrolls, RegionService regions,
    DifficultyService difficulties, WindowStack windowStack, ToastManager2 toasts, ApplicationNavigation navigation, NotEnoughResources resources,
    AnalyticsManager analytics, GameConfig config, ProcessingPanelHelper processing)
{
    /// <summary>In the order in which they are offered; all others stand beside the first.</summary>
    static readonly string[] Scrolls = ["scroll_bronze", "scroll_silver", "scroll_gold", "scroll_platinum"];

    /// <summary>These are sold now and then only.</summary>
    static readonly string[] Offered = ["scroll_red", "scroll_green", "scroll_blue", "scroll_yellow", "scroll_purple"];

    public async Task Explain(Ingredient ingredient)
    {
        var status = givers.GetStatus(ingredient);
        analytics.Send(analytics.FusionEvents.HeroClicked(ingredient.Id, status));
        if (status is Status.MISSING_ASCENSION or Status.MISSING_LEVEL)
        {
            var nearest = givers.GetHeroes(ingredient, status).MaxBy(hero => (hero.Ascension, hero.Level))!;
            await windowStack.Push(new MissingLevelAscensionWindow(windowStack, navigation, nearest, ingredient,
                config.AscensionMaxLevelConfig.GetMaxLevelForAscension(nearest.Ascension)));
        }
        else if (status == Status.NONE) await OpenMissingElementWindow(ingredient);
        else if (GetReason(status) is { } reason) toasts.Show(new Toast { Description = reason });
    }

    static string? GetReason(Status status) => status switch
    {
        Status.LOCKED => "altar.fusions.multiple_ingredients_window.locked_toast",
        Status.TRAINING => "altar.fusions.multiple_ingredients_window.in_training_toast",
        Status.PVP => "altar.fusions.multiple_ingredients_window.pvp_toast",
        Status.GUILD_WAR_DEFENCE_HERO => "altar.fusions.multiple_ingredients_window.guild_war_toast",
        _ => null,
    };

    /// <summary>Where the hero can come from.</summary>
    async Task OpenMissingElementWindow(Ingredient ingredient)
    {
        var sources = await processing.During(() => scrolls.GetHeroesFromScrolls());
        LinkButton[] links =
        [
            .. sources.Where(source => source.Value.Contains(ingredient.Id) && CanBeHad(source.Key)).Select(source => source.Key)
                .OrderBy(scroll => Math.Max(0, Array.IndexOf(Scrolls, scroll)))
                .Select(scroll => new LinkButton(LocalizationHelper.ScrollNameKey(scroll), $"item_{scroll}_icon", () => GoToScroll(scroll),
                    IsAtAltar(scroll) ? "altar.fusions.button.portal" : "altar.fusions.button.shop")),
            .. FindRegions(ingredient.Id).Select(map =>
                new LinkButton(LocalizationHelper.RegionName(map), $"realm_{map}", () => GoToRegion(map), "altar.fusions.button.battle")),
        ];
        if (config.RecipesConfig.GetRecipeConfig(ingredient.Id) is { } recipe)
            links = [.. links, new("altar.fusions.button.fusion", "feature_altar", () => panel.Value.Open(recipe).Forget())];
        if (links.Length == 0) return;
        await windowStack.Push(new MissingElementWindow(windowStack, "altar.fusions.confirm_fusion_window.label", "altar.fusions.mising_hero_window.prompt", links)
        {
            Hero = ingredient.AsHero(),
        });
    }

    IEnumerable<string> FindRegions(string heroId)
    {
        var battles = config.BattleActionsConfig.Configs.Where(battle => battle.PotentialRewards.Contains(heroId))
            .Select(battle => battle.BattleKey.Id).ToHashSet();
        return config.HexMapsConfig.HexMaps
            .Where(map => map.Tiles.Exists(tile => battles.Contains(tile.ActionId)) && config.RegionsMapConfig.GetRegion(map.Id) != null)
            .Select(map => map.Id);
    }

    /// <summary>The rarest scrolls are prizes: nobody sells them.</summary>
    bool CanBeHad(string scroll) => scrolls.GetVisibleScrolls().Contains(scroll) || resources.IsSold(scroll);

    /// <summary>The altar sells most scrolls, too.</summary>
    bool IsAtAltar(string scroll) => scrolls.GetScrollsAmount(scroll) > 0 || !resources.IsSold(scroll);

    void GoToScroll(string scroll)
    {
        if (IsAtAltar(scroll)) altar.Value.ShowScrolls().Forget();
        else navigation.OpenShop(Offered.Contains(scroll) ? ShopSceneParameters.Mode.SPECIAL_OFFERS : ShopSceneParameters.Mode.FREE_SCROLLS);
    }

    /// <summary>In the highest difficulty that is open, up to the player's own.</summary>
    void GoToRegion(string map)
    {
        for (var difficulty = difficulties.CurrentDificulty; difficulty >= Difficulty.NORMAL; difficulty--)
        {
            if (regions.GetRegion(map, difficulty) is not { Unlocked: true }) continue;
            navigation.OpenHexMap(new(map, difficulty));
            return;
        }
        toasts.Show(new Toast { Description = "region.toasts.region_locked" });
    }
}
