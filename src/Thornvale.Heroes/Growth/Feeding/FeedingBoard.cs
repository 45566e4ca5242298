using Thornvale.Client.Services.Heroes;

namespace Thornvale.Heroes.Growth.Feeding;

/// <summary>The lower part of every feeding page: who is chosen stands on the blackboard, who can be chosen below.</summary>
public sealed class FeedingBoard : Component
{
    [SceneField] RecycledGrid _picked = null!, _offerings = null!;
    [SceneField] Template _pick = null!, _hero = null!, _item = null!;
    [SceneField] DropdownPresenter _sort = null!;
    [SceneField] FiltersButton _filter = null!;
    [SceneField] EmptyPlace _nobody = null!;
    [SceneField] StorageButton _storage = null!;
    [SceneField] LocalizableText _farewell = null!;
    [SceneField] LessonPointer _lesson = null!;
    [Inject] Gamestate _gamestate = null!;
    [Inject] HeroLocks _locks = null!;
    [Inject] LocalizationManager _texts = null!;
    FeedingTab _tab = null!;
    /// <summary>What somebody or something gives, in the player's language.</summary>
    Func<Offering, string> _gain = _ => "";

    sealed record Place(Offering? Offering, int Number, bool IsNext)
    {
        public string Key => Offering?.Key ?? $"{Number}";
    }

    /// <summary>A page is filled before it is shown.</summary>
    void Prepare()
    {
        _picked.SetViews<PickSlotPresenter, Place>(_pick, (slot, place) =>
        {
            slot.Clicked = place.Offering is { } offering ? () => _tab.Toggle(offering) : null;
            slot.Setup(place.Offering, place.Offering is ItemOffering item ? _tab.ColorOf(item.Name) : TileColor.NEUTRAL,
                place.Offering == null ? "" : _gain(place.Offering), place.IsNext, _tab.NeededStars);
        });
        _offerings.SetViews(new MixedViews(_offerings.Object)
            .With<GridCollectionHeroCard, HeroOffering>(_hero, ShowHero).With<ItemOfferingCard, ItemOffering>(_item, ShowItem));
    }

    /// <param name="farewell">The key of what happens to those who are chosen.</param>
    /// <param name="gain">Tells what each gives.</param>
    public IDisposable Bind(FeedingTab tab, string farewell, Func<Offering, string> gain)
    {
        if (_tab == null) Prepare();
        (_tab, _gain, _farewell.IDS) = (tab, gain, farewell);
        _picked.Clear(); // another page begins at its beginning
        _offerings.Clear();
        IDisposable[] bound = [_filter.Subscribe(tab.OpenFiltersWindow), _storage.Subscribe(tab.ToggleStorage)];
        tab.OnChange += Refresh;
        tab.OnFilterChange += _offerings.ShowFirst;
        Refresh();
        return new GenericDisposable(() =>
        {
            foreach (var one in bound) one.Dispose();
            tab.OnChange -= Refresh;
            tab.OnFilterChange -= _offerings.ShowFirst;
            Highlight(null);
        });
    }

    void Refresh()
    {
        Object.SetActive(!_tab.IsComplete);
        if (_tab.IsComplete) return; // there is no place for anybody
        _sort.Setup(_tab.Sort == null ? "sort.by_weakness" : "",
            [.. HeroesSorter.Labels.Select((label, sort) => new DropdownChoice(label, () => _tab.SortBy((SortHeroesBy)sort)))], (int?)_tab.Sort ?? -1);
        _filter.On = _tab.FilterApplied;
        _storage.Object.SetActive(_tab.HasStorages);
        (_storage.Index, _storage.Selected) = (_tab.StorageIndex, _tab.UseStorage);
        var picked = _tab.Picked;
        Place[] places = [.. Enumerable.Range(0, _tab.Slots).Select(number => new Place(picked.ElementAtOrDefault(number), number, number == picked.Count))];
        _picked.SetContent(places, place => place.Key);
        _picked.ScrollTo(places[Math.Min(_tab.Picked.Count, places.Length - 1)].Key, .3f);
        _offerings.SetContent(_tab.Offerings, offering => offering.Card);
        _nobody.Object.SetActive(_tab.Offerings.Count == 0);
        _nobody.Note = _texts.GetText(_tab.Need.Key, _tab.Need.Parameters);
        Highlight(_tab.HighlightedOffering);
    }

    /// <summary>A lesson lifts one card out of the list, which stands still meanwhile.</summary>
    void Highlight(Offering? offering)
    {
        if (offering != null) _offerings.ScrollTo(offering.Card);
        _offerings.ScrollView!.Enabled = offering == null;
        _lesson.PointAt(offering == null ? null : _offerings.GetView(offering.Card)?.Object);
    }

    void ShowHero(GridCollectionHeroCard card, HeroOffering offering)
    {
        if (_gamestate.HeroCollection.GetItem(offering.HeroId) is not { } hero) return;
        card.Setup(hero);
        card.Card.State = _tab.Picked.Contains(offering) ? CardState.Taken : CardState.Normal;
        var held = hero.HeldBy();
        card.LockedCard.Setup(held == CapturingFeature.NONE ? [] : [held], reason => _locks.Explain(reason).Forget());
        card.Clicked = _ => _tab.Toggle(offering).Forget();
        card.LongPressed = id => _tab.ShowHero(id).Forget();
    }

    void ShowItem(ItemOfferingCard card, ItemOffering offering)
    {
        card.Setup(offering.Name, _tab.ColorOf(offering.Name), _gain(offering), _tab.AmountLeft(offering.Name));
        card.Clicked = () => _tab.Toggle(offering);
        card.Held = () => _tab.AddMore(offering).Forget();
    }
}
