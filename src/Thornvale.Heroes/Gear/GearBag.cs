using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Settings;
using Thornvale.Heroes.Sections;

namespace Thornvale.Heroes;

/// <summary>The player's gear as he wants to see it: filtered, sorted, and one section for each set. It remembers what he has not seen yet.</summary>
public sealed class GearBag(Gamestate gamestate, GameConfig config, SettingsManager settings, InGameNotificationsService notifications,
    GearSorter sorter, ItemLooks looks, IOnboardingState onboarding)
{
    const string AllSets = "all";

    readonly HashSet<string> _folded = [];
    HashSet<int> _newGear = [];
    /// <summary>New pieces that the player has seen while he looks through the new ones. They stay until he is done.</summary>
    readonly HashSet<int> _seenGear = [];

    public GearFilter Filter { get; } = new();
    public SortGearBy Sort => (SortGearBy)settings.GearCollectionSort is var saved && Enum.IsDefined(saved) ? saved : SortGearBy.TYPE;

    /// <summary>What the list shows, in its order.</summary>
    public IReadOnlyList<Gear> Listed { get; private set; } = [];
    public IReadOnlyList<ItemSection> Sections { get; private set; } = [];
    public bool IsAnySectionExpanded => Sections.Any(section => section.IsExpanded);

    /// <summary>Room is taken by what nobody wears, whatever the filter shows.</summary>
    public int Count => gamestate.GearCollection.AllNotUsedGears.Count();
    public int Capacity => gamestate.GearCollection.Capacity;
    public bool HasRoomFor(int pieces) => Count + pieces <= Capacity;

    bool ShowsNewOnly => Filter.CurrentFilterSet.SelectedCheckBoxes.Contains(GearFilter.GearCheckBox.NEW_GEAR);

    public void SortBy(SortGearBy sort)
    {
        sorter.Report(sort);
        settings.SetPreference(SettingsManager.GEAR_COLLECTION_SORT, (int)sort);
    }

    /// <summary>Reads everything anew.</summary>
    public void Refresh(int selectedId, IReadOnlyCollection<int> ticked)
    {
        _newGear = [.. gamestate.NotificationCollection.GetNotifications<GearListNotificationDetails>().Values.Select(news => news.GearId)];
        if (!ShowsNewOnly) ForgetSeen();
        var passing = gamestate.GearCollection.AllItemsEnumerable.Where(gear => Filter.CheckFilters(gear) && (!ShowsNewOnly || _newGear.Contains(gear.Id)));
        Listed = GearSorter.SortGear(passing, Sort, Filter.CurrentFilterSet);
        // Whoever has filtered looks for one piece, not for sets.
        Sections = Filter.IsAnyFilterActive()
            ? Listed.Count > 0 ? [new(AllSets, [.. Listed.Select(Show)])] : []
            :
            [
                .. Listed.GroupBy(gear => gear.Set).OrderBy(pieces => config.GearSetConfig.FindIndex(set => set.SetConfigId == pieces.Key))
                    .Select(pieces => new ItemSection(pieces.Key, [.. pieces.Select(Show)], !_folded.Contains(pieces.Key))
                    {
                        GearSet = pieces.Key,
                        TitleIds = LocalizationHelper.GearSetLongName(pieces.Key), NoteIds = LocalizationHelper.GearSetTooltipDescription(pieces.Key),
                    }),
            ];

        SectionItem Show(Gear gear) => new(gear.Id, looks.Of(gear))
        {
            IsSelected = gear.Id == selectedId, IsTicked = ticked.Contains(gear.Id), IsWorn = gear.UsedBy != Gear.FREE,
            IsNew = !onboarding.IsActive && _newGear.Contains(gear.Id) && !_seenGear.Contains(gear.Id), // nothing distracts from a lesson
        };
    }

    public void Fold(string section)
    {
        if (!_folded.Remove(section)) _folded.Add(section);
    }

    /// <summary>Folds all sections up or, when all are, opens them.</summary>
    public void FoldAll()
    {
        if (IsAnySectionExpanded) _folded.UnionWith(Sections.Select(section => section.Key));
        else _folded.Clear();
    }

    /// <summary>They are not new to the player any more.</summary>
    public void SetSeen(params IEnumerable<int> gearIds)
    {
        _seenGear.UnionWith(gearIds.Where(_newGear.Contains));
        if (!ShowsNewOnly) ForgetSeen();
    }

    /// <summary>The filter stays as it is, but what was new is new no longer.</summary>
    public void Leave()
    {
        if (ShowsNewOnly) _seenGear.UnionWith(Listed.Select(gear => gear.Id));
        ForgetSeen();
        Filter.CurrentFilterSet.SelectedCheckBoxes.Remove(GearFilter.GearCheckBox.NEW_GEAR);
    }

    void ForgetSeen()
    {
        if (_seenGear.Count == 0) return;
        var seen = _seenGear.ToHashSet();
        _seenGear.Clear();
        notifications.ClearNotification<GearListNotificationDetails>(news => seen.Contains(news.GearId));
        _newGear.ExceptWith(seen);
    }
}
