using Thornvale.Altar.Summoning.Details;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Summoning;

namespace Thornvale.Altar.Summoning.Shards;

/// <summary>A hero of whom the player collects pieces. With enough of them he comes.</summary>
public sealed class HeroShardAltarDetailsPanel(Lazy<AltarFeature> feature, ScrollsAltarBottomBar bottomBar, Summon summon, ShardService shards, AltarItems items,
    CreatureWindowManager creatureWindows, WebContent help, AnalyticsManager analytics, SignalBus signals, Gamestate gamestate, GameConfig config)
    : SelectableModelBase, IChanges
{
    public event Action? OnChange;

    public Summon Summon => summon;
    public WebContent Help => help;
    public CreatureConfig Hero { get; private set; } = new();
    public int Amount => shards.GetCurrentAmount(Hero.CreatureConfigId);
    public int RequiredAmount => shards.GetRequiredAmount(Hero.CreatureConfigId);

    /// <summary>0 without an end.</summary>
    public long EndTimestamp => shards.GetShardConfig(Hero.CreatureConfigId)?.EndTimestamp ?? 0;

    public Task Open(string heroId)
    {
        Hero = config.CreaturesConfig.GetCreatureConfig(heroId)!;
        if (summon.IsIdle) summon.Rest();
        bottomBar.Setup(items.Shards(heroId));
        return feature.Value.ShowScreen(this, bottomBar, () => Open(heroId));
    }

    public override void Selected()
    {
        help.SetTargetContent(WebViewHelpContent.ALTAR);
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke()));
    }

    public void ShowHero() => creatureWindows.OpenBasicHeroWindow(Hero.CreatureConfigId, CreatureWindowLocation.ALTAR).Forget();

    public void ReportHero() => analytics.Send(analytics.PortalEvents.ScrollOpen(Hero.CreatureConfigId, Hero.BaseAscension, Hero.CreatureConfigId,
        gamestate.Wishlist.SelectedHeroes.FirstOrDefault() ?? "", pityCounter: 0, gamestate.Wishlist.UnsuccessfulTries, didUseShards: true));
}
