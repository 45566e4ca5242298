namespace Thornvale.Heroes.Index.Factions;

/// <summary>The contents of the book: a banner for each faction, and places for those who are still to come.</summary>
public sealed class HeroesIndexFactionsListPanel2(ActiveFeaturesService activeFeatures, ToastManager2 toasts) : IChanges
{
    public const int Columns = 3;

    public event Action? OnChange;

    public IReadOnlyList<HeroesFactionIcon> FactionIcons { get; private set; } = [];
    /// <summary>The player has chosen a chapter.</summary>
    public Action<CreatureFaction>? Chosen { get; set; }

    /// <summary>The others show only a part of their banner.</summary>
    public bool IsReleased(FactionState faction) => faction.Faction != CreatureFaction.ISLANDERS || activeFeatures.IsFeatureActive(Features.ISLANDERS_FACTION);

    public HeroesIndexFactionsListPanel2 Show(IReadOnlyList<FactionState> factions)
    {
        FactionIcons =
        [
            .. factions.Select((faction, index) => new HeroesFactionIcon(index, faction, IsTeaser: !IsReleased(faction))),
            // There is always something to come.
            .. Enumerable.Range(factions.Count, Columns - factions.Count % Columns).Select(index => new HeroesFactionIcon(index)),
        ];
        OnChange?.Invoke();
        return this;
    }

    public void Select(HeroesFactionIcon icon)
    {
        if (icon is { Faction: { } faction, IsTeaser: false }) Chosen?.Invoke(faction.Faction);
        else toasts.Show(new Toast { Description = "heroes_index.labels.new_factions_teaser" });
    }
}

/// <summary>A place in the contents.</summary>
/// <param name="Faction">Nothing for one that is still to come.</param>
public sealed record HeroesFactionIcon(int Index, FactionState? Faction = null, bool IsTeaser = false);
