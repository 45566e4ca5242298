using Thornvale.Client.Services.Battles;
using Thornvale.Client.Services.Heroes;

namespace Thornvale.Battles.MultiBattle;

public sealed class MultiBattleSettingsPresenter : PanelBase<MultiBattleSettings>
{
    [SceneField] Toggle _allHeroesLevelsMaxed = null!, _loseBattle = null!, _refillEnergy = null!;
    [SceneField] SceneObject _gearSellByStar = null!;
    [SceneField] EmptyPlace _nobody = null!;
    [SceneField] Template _star = null!, _card = null!;
    [SceneField] ActionButton _gearSellAll = null!, _advancedAutoSell = null!, _start = null!;
    [SceneField] SpeedTicketCheckbox _ticket = null!;
    [SceneField] ValueSelectorPresenter _battlesCount = null!;
    [SceneField] DropdownPresenter _sort = null!;
    [SceneField] StorageButton _storage = null!;
    [SceneField] SceneObject _sellFilterMark = null!;
    [SceneField] RecycledGrid _heroes = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] SignButton _back = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] GameConfig _config = null!;
    [Inject] HeroLocks _locks = null!;
    [Inject] IServerClock _clock = null!;
    readonly List<GearAutoSellButton> _stars = [];
    MultiBattleSettings? _listed;

    public override void Initialize()
    {
        RegisterPresenter(model => model.Help, _help);
        RegisterPresenter(model => model.BattlesCount, _battlesCount);
        _heroes.SetViews<GridCollectionHeroCard, Creature>(_card, ShowHero);
        foreach (var stars in MultiBattleAdvancedAutoSellSettingsFilter.AllStars)
        {
            var button = _star.Instantiate<GearAutoSellButton>(_gearSellByStar);
            button.Stars = stars;
            button.Subscribe(() => Model.ClickSellGears(stars));
            _stars.Add(button);
        }
    }

    protected override void BindModel()
    {
        if (_listed != Model) _heroes.Clear(); // another list begins at its beginning
        _listed = Model;
        _allHeroesLevelsMaxed.IsOn = Model.ContinueAfterAllHeroesLevelsMaxed;
        _loseBattle.IsOn = Model.ContinueAfterLoseBattle;
        _refillEnergy.IsOn = Model.AutoRefillEnergy;
        DisposeOnUnbind(_allHeroesLevelsMaxed.Subscribe(Model.ClickSettingsAllHeroesLevelsMaxed));
        DisposeOnUnbind(_loseBattle.Subscribe(Model.ClickSettingsLoseBattle));
        DisposeOnUnbind(_refillEnergy.Subscribe(Model.ClickSettingsRefillEnergy));
        DisposeOnUnbind(_gearSellAll.Subscribe(Model.ClickSellGearsAll));
        DisposeOnUnbind(_advancedAutoSell.Subscribe(Model.OpenAdvancedAutoSellSettingsWindow));
        _gearSellAll.Object.SetActive(!Model.IsAdvanced);
        _advancedAutoSell.Object.SetActive(Model.IsAdvanced);
        _ticket.OnCheckmarkClicked += Model.ToggleSpeedBattle;
        DisposeOnUnbind(_clock.Subscribe(_ticket.RefreshTimer));
        _sort.Setup("", [.. HeroesSorter.Labels.Select((label, sort) => new DropdownChoice(label, () => SortBy((SortHeroesBy)sort)))], (int)Model.Sort);
        DisposeOnUnbind(_storage.Subscribe(Model.ToggleStorage));
        DisposeOnUnbind(_back.Subscribe(Model.Back));
        DisposeOnUnbind(_start.Subscribe(Model.StartMultiBattleAction));
        Model.BattlesCount.OnChange += ShowCost;
        Follow(Model, Refresh);
    }

    protected override void UnbindModel()
    {
        _ticket.OnCheckmarkClicked -= Model.ToggleSpeedBattle;
        Model.BattlesCount.OnChange -= ShowCost;
    }

    void SortBy(SortHeroesBy sort)
    {
        Model.SortBy(sort);
        _heroes.ShowFirst();
    }

    /// <summary>Each battle costs the same, and is paid when it begins.</summary>
    void ShowCost(int battles) =>
        _start.SetIconWithValue(_texts.GetText("multibattle_settings.cost", _texts.FormatAsRawNumber(battles), _texts.FormatAsNumber(Model.Battle.Cost.Cost)),
            Model.Battle.Cost.CurrencyItem);

    void Refresh()
    {
        ShowCost(Model.BattlesCount.CurrentValue);
        foreach (var button in _stars)
        {
            button.Rarities = [.. Model.AutoSell.GetSelectedRaritiesForStar(button.Stars)];
            (button.Selected, button.ShowRarities) = (button.Rarities.Count > 0, Model.IsAdvanced);
        }
        _sellFilterMark.SetActive(Model.IsAdvanced && _stars.Exists(button => button.Selected));
        _gearSellAll.LabelIds = Model.AutoSell.IsAllStarsSelected ? "multibattle_settings.sell.nothing" : "multibattle_settings.sell.everything";
        var quick = Model.QuickBattles;
        _ticket.Setup(quick.Tickets, Model.Battle.IsQuick, quick.NewTicketsAt, quick.CanUse(Model.Battle));
        _ticket.RefreshTimer(_clock.CurrentServerTime);
        _storage.Setup(Model.Storage);
        _start.Interactable = Model.CanStart;
        var heroes = Model.NoAvailableSlots ? [] : Model.Heroes;
        _nobody.NoteIds = Model.NoAvailableSlots ? "multibattle_settings.no_slots" : "multibattle_settings.nobody";
        _nobody.Object.SetActive(heroes.Count == 0);
        _heroes.SetContent(heroes, hero => hero.Id);
    }

    void ShowHero(GridCollectionHeroCard card, Creature hero)
    {
        card.Setup(hero);
        card.LockedCard.Setup([.. hero.LockedBy.Where(feature => feature == CapturingFeature.TRAINING_ARENA)], reason => _locks.Explain(reason).Forget());
        card.TextMark = Model.PlaceInQueue(hero) is > 0 and var place ? _texts.FormatAsRawNumber(place) : "";
        card.Card.State = Model.PlaceInQueue(hero) > 0 ? CardState.Taken : CardState.Normal;
        var needed = _config.CreatureUpgradeCostsConfig.GetUpgradeCost(hero.Ascension, hero.Level);
        card.LevelProgress = needed > 0 ? (float)hero.Experience / needed : 0;
        card.Clicked = Model.SelectHero;
        card.LongPressed = _ => Model.OpenHeroDetails(hero).Forget();
    }
}
