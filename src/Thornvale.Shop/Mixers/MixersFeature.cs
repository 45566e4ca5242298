using Thornvale.Client.Contracts.Market;
using Thornvale.Client.Services.Resources;
using Thornvale.Shop.Lessons;

namespace Thornvale.Shop;

/// <summary>The way to the mixer, for dust or for dragon food.</summary>
public sealed class MixersFeature(Func<MixersFeatureParameters, MixerPanel> panels, RootSceneHelper rootSceneHelper, ConditionalPanelManager overlays,
    DragonResourcesTopBar dragonResources, AssetBundleManager bundles, BackButtonManager back, MixersHandlers lessons) : NavigationElementBase
{
    const string Art = "local_forge";

    public override async Task StartUp(object? parameters)
    {
        await bundles.HoldBundle(Art, this);
        await Restart(parameters);
        lessons.Begin(this);
        back.ActiveFeatureChanged += CheckLessons;
    }

    public override Task Restart(object? parameters)
    {
        var wanted = parameters as MixersFeatureParameters ?? new();
        var panel = panels(wanted);
        var isFood = wanted.MixerType == MixersFeatureParameters.Type.DRAGON_FOOD;
        return Task.WhenAll(isFood ? overlays.ShowOverlay(dragonResources) : overlays.HideOverlay(dragonResources),
            rootSceneHelper.SetupDefault(panel, panel.BottomBar, showTopBar: false, isPlusVisible: isFood, isFood ? [] : [CurrencyType.COIN]));
    }

    /// <summary>One may wait on the tab that the player has opened.</summary>
    void CheckLessons(string? feature, object? parameters) => lessons.Update();

    public override Task TearDown()
    {
        back.ActiveFeatureChanged -= CheckLessons;
        lessons.End();
        bundles.ReleaseBundle(Art, this);
        return overlays.HideOverlay(dragonResources);
    }
}
