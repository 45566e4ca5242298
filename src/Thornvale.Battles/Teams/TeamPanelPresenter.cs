using Thornvale.Battles.Modes;
using Thornvale.Battles.Modes.GuildWar;
using Thornvale.Battles.Tutorial;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Battles.Teams;

/// <summary>The enemies wait on their stage, the team below it.</summary>
public sealed class TeamPanelPresenter : PanelBase<TeamPanel>
{
    /// <summary>As long as a window takes to come.</summary>
    const float RestSeconds = .25f;

    [SceneField] WebContentPresenter _help = null!;
    [SceneField] TitleRibbon _title = null!;
    [SceneField] BattleBackground _place = null!;
    [SceneField] SceneObject _enemies = null!, _tabs = null!;
    [SceneField] Template _enemy = null!, _tab = null!;
    [SceneField] BattleRulesDescription _rules = null!;
    [SceneField] LocalizableText _goal = null!;
    [SceneField] Plaque _waves = null!, _siege = null!;
    [SceneField] Text _record = null!;
    [SceneField] Rival _opponent = null!;
    [SceneField] SignButton _rulesInfo = null!, _back = null!;
    [SceneField] TeamSquad _squad = null!;
    [SceneField] List<BoosterButton> _boosters = null!;
    [SceneField] TeamPower _power = null!;
    [SceneField] SceneObject _eventInfos = null!;
    [SceneField] ActionButton _rewards = null!, _requirements = null!;
    [SceneField] ActionButton _fight = null!, _repeat = null!, _wake = null!;
    [SceneField] SpeedTicketCheckbox _ticket = null!;
    [SceneField] WarNotes _war = null!;
    [SceneField] WarSquadSigns _squadSigns = null!;
    [SceneField] OneButtonGuide _guide = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] ObjectHighlighter2 _highlighter = null!;
    [Inject] NavigationManager _navigation = null!;
    bool _guides;
    readonly List<TabBarButton> _teamTabs = [];

    public override void Initialize() => RegisterPresenter(model => model.Help, _help);

    protected override void BindModel()
    {
        _title.TitleIds = Model.Run.Title;
        _place.Setup(Model.Run.Config.BattlefieldName);
        ShowEnemies(Model.Run);
        _waves.Object.SetActive(Model.Run.Config.Waves.Count > 1);
        _siege.Object.SetActive(Model.Run.EnemyHealth < 1);
        _siege.Label = _texts.GetText("team.siege", _texts.FormatAsPercent(Model.Run.EnemyHealth));
        _rules.Setup(Model.Run);
        _opponent.Object.SetActive(Model.Run.Duel != null);
        _rulesInfo.Object.SetActive(Model.Run.Duel == null && !Model.IsTitan);
        if (Model.Run.Duel is { Enemy: var rival }) _opponent.Setup(rival.ProfileInfo, rival.DefenseTeam);
        _power.Owner = Model.Player;
        foreach (var booster in _boosters) booster.Object.SetActive(Model.TakesBoosters);
        _war.Object.SetActive(Model.Run.War != null);
        _squadSigns.Object.SetActive(Model.Run.War != null);
        if (Model.Run.War is { } war)
        {
            _war.Setup(war);
            _squadSigns.Setup(war);
        }
        _record.Value = Model.Run.War?.DescribeRecord(_texts) ?? "";
        _goal.Object.SetActive(Model.EventHeroes.Count > 0 || Model.IsTitan);
        _eventInfos.SetActive(Model.HasConditions);
        DisposeOnUnbind(_rewards.Subscribe(Model.ShowRewards));
        DisposeOnUnbind(_requirements.Subscribe(Model.ShowRequirements));
        DisposeOnUnbind(_rulesInfo.Subscribe(Model.ShowRules));
        DisposeOnUnbind(_back.Subscribe(Model.Back));
        DisposeOnUnbind(_fight.Subscribe(Model.Start));
        (_squad.EditHeroes, _squad.EditDragon, _squad.ShowHero, _squad.ShowDragon) = (Model.EditHeroes, Model.EditDragon, Model.ShowHero, Model.ShowDragon);
        foreach (var (slot, booster) in _boosters.Index())
        {
            DisposeOnUnbind(booster.Subscribe(() => EditBooster(slot)));
            DisposeOnUnbind(booster.Object.Get<LongPressButton>()!.SubscribeLongPress(() => ShowBooster(slot).Forget()));
        }
        ShowTabs();
        DisposeOnUnbind(_repeat.Subscribe(Model.Repeat));
        _repeat.LabelIds = Model.IsTitan ? "teamselection.button_duplicate" : "team.repeat";
        DisposeOnUnbind(_wake.Subscribe(() => Model.Wake(Model.Heroes)));
        _ticket.Object.SetActive(Model.QuickBattles != null);
        _ticket.OnCheckmarkClicked += Model.ToggleTicket;
        DisposeOnUnbind(_clock.Subscribe(_ticket.RefreshTimer));
        Follow(Model, Refresh);
    }

    protected override void UnbindModel() => _ticket.OnCheckmarkClicked -= Model.ToggleTicket;

    public override void Activate()
    {
        base.Activate();
        LateClicks.Stop(Game, () => !_navigation.Covered, RestSeconds).Forget(); // "Fight" lies where other screens have their bar
        if (Model.IsGuided) Guide(true);
    }

    public override void Deactivate()
    {
        if (_guides) Guide(false);
        base.Deactivate();
    }

    void Guide(bool guides)
    {
        _guides = guides;
        foreach (var side in (SceneObject[])[_enemies, _squad.Object]) _highlighter.SetHighlight(side, guides && Model.Run.Lesson is { ShowsTeam: true });
        _highlighter.SetHighlight(_back.Object, guides && Model.Run.Lesson == null, inputEnabled: true); // only the first hour leads straight on
        if (guides) _guide.Begin(_fight.Object, Model.Run.Lesson?.BeforeBattle, SimpleDialogPanel.PositionType.TOP, -450);
        else _guide.End();
    }

    /// <summary>The last wave is the one to prepare for.</summary>
    void ShowEnemies(BattleRun run)
    {
        foreach (var old in _enemies.Children.ToArray()) old.Destroy();
        foreach (var (place, enemy) in run.LastWave.Index())
        {
            var shown = _enemy.Instantiate<EnemyOnStage>(_enemies);
            shown.Setup(enemy, run.HealthOf(place));
            shown.Subscribe(() => Model.ShowEnemy(enemy));
        }
    }

    void ShowTabs()
    {
        foreach (var tab in _teamTabs) tab.Object.Destroy();
        _teamTabs.Clear();
        for (var team = 0; Model.TeamsCount > 1 && team < Model.TeamsCount; team++)
        {
            var (index, tab) = (team, _tab.Instantiate<TabBarButton>(_tabs));
            tab.Label = _texts.GetText("team.tab", _texts.FormatAsRawNumber(index + 1));
            DisposeOnUnbind(tab.Subscribe(() => Model.SwitchTeam(index)));
            _teamTabs.Add(tab);
        }
    }

    Task EditBooster(int slot)
    {
        if (slot < Model.BoosterSlots) return Model.EditBoosters(slot);
        Model.BlockedBoosterSlot();
        return Task.CompletedTask;
    }

    /// <summary>Where there is none, it is a slow click.</summary>
    Task ShowBooster(int slot) => Model.Boosters.ElementAtOrDefault(slot) is { } booster ? Model.ShowBooster(booster) : EditBooster(slot);

    void Refresh()
    {
        foreach (var (index, tab) in _teamTabs.Index()) tab.Selected = index == Model.Team.IndexPerType;
        if (Model.IsTitan) _goal.SetIdsWithParams("team.titan");
        else _goal.SetIdsWithParams(Model.SomebodyCounts ? "team.competition" : "team.competition.nobody",
            string.Join(", ", Model.EventHeroes.Select(hero => _texts.GetText(LocalizationHelper.CreatureName(hero)))));
        _squad.Setup(Model.Heroes, Model.Team.LeaderSlot, Model.Dragon);
        _squad.Invite(Model.CanAddHeroes, Model.CanChange);
        foreach (var (slot, place) in _squad.Heroes.Index())
        {
            var hero = Model.Heroes.ElementAtOrDefault(slot);
            if (Model.LockOf(hero) is var reason && reason != CapturingFeature.NONE) place.SetLock(reason);
            else place.SetTired(Model.GetPriceOfWaking(hero), () => Model.Wake(hero));
        }
        var waking = Model.GetPriceOfWaking(Model.Heroes);
        _wake.Object.SetActive(waking.Cost > 0);
        if (waking.Cost > 0) _wake.SetIconWithValue(waking);
        foreach (var (slot, booster) in _boosters.Index()) booster.Setup(Model.Boosters.ElementAtOrDefault(slot), isLocked: slot >= Model.BoosterSlots);
        _power.Value = Model.Power;
        if (Model.Run.Cost.Cost > 0) _fight.SetIconWithValue(Model.Run.Cost);
        else (_fight.IconValue, _fight.Icon) = ("", null);
        _fight.Off = !Model.CanStart;
        _repeat.Off = !Model.CanRepeat;
        _repeat.Object.SetActive(Model.QuickBattles != null || Model.TitanDamage != null);
        _repeat.Note = Model.TitanDamage is { } damage
            ? _texts.FormatAsNumber(damage) : _texts.GetText("team.repeat.count", _texts.FormatAsRawNumber(Model.MostBattles));
        if (Model.QuickBattles is { } quick) _ticket.Setup(quick.Tickets, Model.Run.IsQuick, quick.NewTicketsAt, quick.CanUse(Model.Run));
    }
}
