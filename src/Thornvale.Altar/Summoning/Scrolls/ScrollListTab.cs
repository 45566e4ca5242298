using Thornvale.Altar.Summoning.Chances;
using Thornvale.Altar.Summoning.Wishes;
using Thornvale.Client.Contracts.Altar;
using Thornvale.Client.Services.Summoning;
using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Altar.Summoning.Scrolls;

/// <summary>A tab that lists scrolls, or the pieces of them.</summary>
public abstract class ScrollListTab(ScrollsService scrolls, ScrollsBoostService boosts, ChancesWindows chances, WishlistItem wish, SignalBus signals) : SelectableModelBase, IAltarTab
{
    public event Action? OnChanged;

    public WishlistItem Wish => wish;
    protected ScrollsService Scrolls => scrolls;
    public abstract AltarPageIndex Page { get; }
    public abstract string Label { get; }
    public abstract string Name { get; }
    public virtual bool IsVisible => true;
    public abstract bool HasNews { get; }
    public IReadOnlyList<ScrollItem> Items { get; private set; } = [];

    /// <summary>Lessons hold the list still, keep it quiet, and point at one scroll.</summary>
    public bool LockScrolling { get; set; }
    public bool DisableNotifications { get; set; }
    public string? HighlightedScrollId { get; set; }

    public override void Selected()
    {
        UpdateState();
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(UpdateState));
    }

    public void UpdateState()
    {
        Items = [.. List()];
        OnChanged?.Invoke();
    }

    protected abstract IEnumerable<ScrollItem> List();

    /// <summary>All that is the same for whole scrolls and pieces.</summary>
    protected ScrollItem Describe(string scrollId, Action open)
    {
        var boost = boosts.GetBoostTypeForScroll(scrollId);
        return new(scrollId)
        {
            Rarities = scrolls.GetScrollPossibleRarities(scrollId), HighestRarity = scrolls.GetHighestRarityOnScroll(scrollId), Boost = boost,
            IsLegendBlessed = scrolls.IsScrollLegendBlessed(scrollId, boost), Pity = scrolls.GetPitySystemState(scrollId),
            Streak = scrolls.GetUnluckyStreakForScrollId(scrollId), Guarantee = scrolls.GetPityForScrollId(scrollId)?.Guarantee ?? 0,
            Open = open, ShowPity = () => chances.Open(scrollId, startWithPity: true).Forget(),
        };
    }
}
