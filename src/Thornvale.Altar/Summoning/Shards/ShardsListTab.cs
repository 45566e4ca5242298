using Thornvale.Altar.Summoning.Heroes;
using Thornvale.Client.Contracts.Altar;
using Thornvale.Client.Services.Summoning;

namespace Thornvale.Altar.Summoning.Shards;

/// <summary>Heroes of whom the player has pieces.</summary>
public sealed class ShardsListTab(HeroShardAltarDetailsPanel details, ShardService shards, InGameNotificationsService notifications, LocalizationManager texts,
    IServerClock clock, SignalBus signals, Gamestate gamestate, GameConfig config) : SelectableModelBase, IAltarTab, IChanges
{
    readonly ListNews<HeroShardNotificationDetails> _news = new(notifications, gamestate, news => news.HeroId);

    public event Action? OnChange;

    public AltarPageIndex Page => AltarPageIndex.HERO_SHARDS;
    public string Label => "altar.tab.hero_shards";
    public string Name => "hero_shards";
    public bool HasNews => _news.Any;

    public bool IsEmpty => !Held.Any();

    public IReadOnlyList<HeroRecipe> ShardItems { get; private set; } = [];

    IEnumerable<ShardConfig> Held => shards.GetAvailableHeroShards(clock.CurrentServerTime).Where(shard => shards.GetCurrentAmount(shard.ItemId) > 0);

    public override void Selected()
    {
        _news.Enter();
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(Refresh));
        DisposeOnDeselect(clock.Subscribe(DropEnded));
        Refresh();
    }

    public override void Deselected()
    {
        _news.Leave();
        base.Deselected();
    }

    /// <summary>Those who can come now stand first, by their rarity. Of the others, the last pieces found do.</summary>
    void Refresh()
    {
        ShardItems =
        [
            .. Held.Select(Describe)
                .OrderByDescending(row => row.CanBeSummoned)
                .ThenByDescending(row => row.CanBeSummoned ? (long)row.Hero.Rarity : shards.GetReceiveTimestamp(row.Hero.CreatureConfigId))
                .ThenBy(row => texts.GetText(LocalizationHelper.CreatureName(row.Hero.CreatureConfigId)), texts.ByName),
        ];
        OnChange?.Invoke();
    }

    void DropEnded(long now)
    {
        if (ShardItems.Any(row => row.EndTimestamp > 0 && row.EndTimestamp <= now)) Refresh();
    }

    HeroRecipe Describe(ShardConfig shard) => new(config.CreaturesConfig.GetCreatureConfig(shard.ItemId)!, () => Open(shard.ItemId))
    {
        EndTimestamp = shard.EndTimestamp, IsNew = _news.Has(shard.ItemId), Pieces = (shards.GetCurrentAmount(shard.ItemId), shard.RequiredPieces),
        CanBeSummoned = shards.GetCurrentAmount(shard.ItemId) >= shard.RequiredPieces,
    };

    Task Open(string heroId)
    {
        _news.Open(heroId);
        return details.Open(heroId);
    }
}
