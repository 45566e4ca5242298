using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Ui.Teams;

/// <summary>The heroes from whom the player chooses, in the order and with the colours that he likes.</summary>
public sealed class HeroChoiceList : Component
{
    [SceneField] SceneObject _colors = null!;
    [SceneField] Template _card = null!, _color = null!;
    [SceneField] RecycledGrid _list = null!;
    [SceneField] DropdownPresenter _sort = null!;
    [SceneField] SignButton _filter = null!;
    [SceneField] SceneObject _filterOnMark = null!;
    [SceneField] StorageButton _storage = null!;
    [Inject] GameConfig _config = null!;
    [Inject] TitanExhaustedHelper _exhausted = null!;
    readonly Dictionary<TileColor, ColorToggle> _toggles = [];
    HeroesSelector? _heroes;

    /// <summary>How those look who are chosen already.</summary>
    public CardState Chosen { get; set; } = CardState.Taken;
    /// <summary>Shows how far each is on his way to the next level.</summary>
    public bool ShowsProgress { get; set; }
    /// <summary>Shows the class and the faction of each.</summary>
    public bool ShowsKind { get; set; }

    public Action<HeroChoice>? Clicked { get; set; }
    public Action<Creature>? LongPressed { get; set; }
    /// <summary>Somebody wants to know why a hero can't come.</summary>
    public Action<CapturingFeature>? Explain { get; set; }
    /// <summary>Wakes somebody who is tired of the titan; without it he stays closed.</summary>
    public Func<Creature, Task<Result>>? Wake { get; set; }

    /// <summary>A panel is filled before it is shown.</summary>
    void Prepare()
    {
        _list.SetViews<GridCollectionHeroCard, HeroChoice>(_card, ShowHero);
        foreach (var color in (TileColor[])[TileColor.RED, TileColor.GREEN, TileColor.BLUE, TileColor.YELLOW, TileColor.PURPLE])
        {
            var toggle = _toggles[color] = _color.Instantiate<ColorToggle>(_colors);
            toggle.TileColor = color;
            toggle.Subscribe(() => _heroes?.ToggleColor(color));
        }
    }

    /// <returns>Ends it.</returns>
    public IDisposable Bind(HeroesSelector heroes)
    {
        if (_heroes == null) Prepare();
        if (_heroes != heroes) _list.Clear(); // another choice begins at its beginning
        _heroes = heroes;
        _sort.Setup("", [.. HeroesSorter.Labels.Select((label, sort) => new DropdownChoice(label, () => heroes.SortBy((SortHeroesBy)sort)))], (int)heroes.Sort);
        heroes.OnFilterChange += _list.ShowFirst;
        return new DisposableGroup(_filter.Subscribe(heroes.OpenFiltersWindow), _storage.Subscribe(heroes.ToggleStorage),
            new GenericDisposable(() => heroes.OnFilterChange -= _list.ShowFirst));
    }

    public void Refresh()
    {
        if (_heroes == null) return;
        _filterOnMark.SetActive(_heroes.FilterEnabled);
        _storage.Setup(_heroes.Storage);
        foreach (var (color, toggle) in _toggles) toggle.Selected = _heroes.Colors.Contains(color);
        _list.SetContent([.. _heroes.FilteredHeroes], choice => choice.Hero.Id);
    }

    void ShowHero(GridCollectionHeroCard card, HeroChoice choice)
    {
        var hero = choice.Hero;
        card.Setup(hero);
        card.Card.State = choice.IsChosen ? Chosen : CardState.Normal;
        if (ShowsKind) card.ShowKind(hero);
        if (ShowsProgress)
        {
            var needed = _config.CreatureUpgradeCostsConfig.GetUpgradeCost(hero.Ascension, hero.Level);
            card.LevelProgress = needed > 0 ? (float)hero.Experience / needed : 0;
        }
        if (Wake is { } wake && choice.Locks is [CapturingFeature.TITAN_EXHAUSTED, ..])
            card.LockedCard.Setup(choice.Locks, _ => wake(hero).Forget(), () => wake(hero), _exhausted.GetRegenerationCost(hero));
        else card.LockedCard.Setup(choice.Locks, Explain);
        card.Clicked = _ => Clicked?.Invoke(choice);
        card.LongPressed = _ => LongPressed?.Invoke(hero);
    }
}
