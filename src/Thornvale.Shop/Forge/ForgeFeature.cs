using Thornvale.Client.Contracts.Market;

namespace Thornvale.Shop;

/// <summary>The way to the forge.</summary>
public sealed class ForgeFeature(ForgeMainPanel panel, RootSceneHelper rootSceneHelper, AssetBundleManager bundles) : NavigationElementBase
{
    const string Art = "local_forge";

    public override async Task StartUp(object? parameters)
    {
        await bundles.HoldBundle(Art, this);
        await Restart(parameters);
        await rootSceneHelper.SetupDefault(panel, showBack: true, BottomBar.Button.NONE,
            showTopBar: false, isPlusVisible: true, CurrencyType.COIN, CurrencyType.GOLD);
    }

    public override Task Restart(object? parameters)
    {
        panel.RequestTab((parameters as ForgeSceneParameters)?.TabId ?? ForgePageIndex.RELICS);
        return Task.CompletedTask;
    }

    public override Task TearDown()
    {
        bundles.ReleaseBundle(Art, this);
        return Task.CompletedTask;
    }
}
