namespace Thornvale.Battles.Statistics;

/// <summary>The player's side at the left, the other at the right.</summary>
public sealed class BattleStatsPanelPresenter : PanelBase<BattleStatsPanel>
{
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] SceneObject _tabs = null!, _heroes = null!, _enemies = null!, _legend = null!;
    [SceneField] ScrollView _list = null!;
    [SceneField] Template _tab = null!, _card = null!;
    [SceneField] SignButton _back = null!;
    [SceneField] Toggle _detailed = null!;
    [SceneField] DropdownPresenter _battles = null!;
    [Inject] LocalizationManager _texts = null!;
    readonly List<TabBarButton> _waveTabs = [];

    public override void Initialize() => RegisterPresenter(model => model.Help, _help);

    protected override void BindModel()
    {
        DisposeOnUnbind(_back.Subscribe(Model.Back));
        _detailed.IsOn = Model.IsDetailed;
        _detailed.Changed += Model.ShowDetails;
        Model.OnBattlesChanged += ListBattles;
        ListBattles();
        Follow(Model, Refresh);
    }

    protected override void UnbindModel()
    {
        _detailed.Changed -= Model.ShowDetails;
        Model.OnBattlesChanged -= ListBattles;
    }

    void ListBattles()
    {
        var battles = Model.Battles;
        _battles.Object.SetActive(battles.Count > 1);
        _battles.Setup("", [.. battles.Select(entry => ChoiceOf(entry.Battle, entry.Index))], Model.SelectedBattle - battles[0].Index);
    }

    DropdownChoice ChoiceOf(BattleStatsData battle, int index) => new("skip_ticket.summary_window.dop_window_label",
        () => Model.ChooseBattle(index), _texts.FormatAsRawNumber(index + 1), battle.BattleResult == BattleStatus.WON ? "positive" : "negative");

    void Refresh()
    {
        ShowTabs();
        Show(_heroes, Model.Heroes);
        Show(_enemies, Model.Enemies);
        _legend.SetActive(Model.IsDetailed);
        _tabs.SetActive(Model.Battle.EnemyFightDataPerWave.Count > 1);
        _list.NormalizedPosition = new(0, 1);
    }

    /// <summary>Another battle may have had more waves.</summary>
    void ShowTabs()
    {
        var waves = Model.Battle.EnemyFightDataPerWave.Count;
        while (_waveTabs.Count <= waves)
        {
            var (wave, tab) = (_waveTabs.Count - 1, _tab.Instantiate<TabBarButton>(_tabs));
            tab.Label = wave == BattleStatsData.WHOLE_BATTLE
                ? _texts.GetText("battle_summary.statistics.all_tab")
                : _texts.GetText("battle_summary.statistics.wave", _texts.FormatAsRawNumber(wave + 1));
            tab.Subscribe(() => Model.ChooseWave(wave));
            _waveTabs.Add(tab);
        }
        foreach (var (index, tab) in _waveTabs.Index())
        {
            tab.Object.SetActive(index <= waves);
            tab.Selected = index - 1 == Model.Wave;
        }
    }

    void Show(SceneObject column, IReadOnlyList<StatsEntry> entries)
    {
        foreach (var old in column.Children.ToArray()) old.Destroy();
        foreach (var entry in entries)
        {
            var card = _card.Instantiate<StatsCard>(column);
            card.Setup(entry, Model.IsDetailed);
            card.Clicked = () => Model.Show(entry).Forget();
        }
    }
}
