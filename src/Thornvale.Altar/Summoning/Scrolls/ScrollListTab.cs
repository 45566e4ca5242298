using Thornvale.Altar.Summoning.Chances;
using Thornvale.Altar.Summoning.Wishes;
using Thornvale.Client.Contracts.Altar;
using Thornvale.Client.Services.Summoning;

namespace Thornvale.Altar.Summoning.Scrolls;

/// <summary>A tab that lists scrolls, or the pieces of them.</summary>
public abstract class ScrollListTab(Lazy<AltarFeature> feature, ScrollsService scrolls, ScrollsBoostService boosts, ChancesWindows chances, WishlistItem wish,
    SignalBus signals, IListNews news)
    : SelectableModelBase, IAltarTab
{
    public event Action? OnChange;

    public WishlistItem Wish => wish;
    protected ScrollsService Scrolls => scrolls;
    public abstract AltarPageIndex Page { get; }
    public abstract string Label { get; }
    public abstract string Name { get; }
    public virtual bool IsVisible => true;
    public bool HasNews => news.Any;
    public IReadOnlyList<ScrollItem> Items { get; private set; } = [];

    /// <summary>Lessons hold the list still, keep it quiet, and point at one scroll.</summary>
    public bool LockScrolling { get; set; }
    public bool DisableNotifications { get; set; }
    public string? HighlightedScrollId { get; set; }

    public override void Selected()
    {
        news.Enter();
        UpdateState();
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(UpdateState));
    }

    public override void Deselected()
    {
        news.Leave();
        base.Deselected();
    }

    public void UpdateState()
    {
        Items = [.. List().Select(item => item with { IsNew = item.IsNew && !DisableNotifications })];
        OnChange?.Invoke();
    }

    public abstract IEnumerable<ScrollItem> List();

    /// <summary>The same for whole scrolls and pieces.</summary>
    protected ScrollItem Describe(AltarItem item)
    {
        var (id, boost) = (item.Id, boosts.GetBoostTypeForScroll(item.Id));
        return new(id)
        {
            Amount = item.Amount(), Required = item.IsShard ? item.OpenCost.Cost : 0, IsNew = news.Has(id),
            Rarities = scrolls.GetScrollPossibleRarities(id), HighestRarity = scrolls.GetHighestRarityOnScroll(id), Boost = boost,
            IsLegendBlessed = scrolls.IsScrollLegendBlessed(id, boost), Pity = scrolls.GetPitySystemState(id),
            Streak = scrolls.GetUnluckyStreakForScrollId(id), Guarantee = scrolls.GetPityForScrollId(id)?.Guarantee ?? 0,
            Open = () => Open(item), ShowPity = () => chances.Open(id, startWithPity: true).Forget(),
        };
    }

    void Open(AltarItem item)
    {
        news.Open(item.Id);
        feature.Value.ShowDetails(item).Forget();
    }
}
