namespace Thornvale.Client.Ui.Navigation;

public sealed partial class ApplicationNavigation
{
    /// <summary>How urgent pictures and sounds are that the player needs soon: the further he has come, the more he may see.</summary>
    public int RequireAssetBundlesBelowPriority =>
        abTestService.IsInGroup("preload-assets", "force_download") ? 10000
        : gamestate.ScheduledOnboarding is ["battle_tutorial" or "select_hero" or "battle_1", ..] ? 1000
        : gamestate.ScheduledOnboarding.Length > 0 ? 2000
        : gamestate.NormalRegions.GetRegion("naporia") is null or { Unlocked: true } ? 10000
        : 3000;

    /// <summary>The loading screen has to fetch more before the player can go on.</summary>
    bool NeedMoreAssetBundles =>
        applicationLifeCycle.CheckConnectionStatus() && !assetBundleManager.BundlesReady(RequireAssetBundlesBelowPriority);
}
