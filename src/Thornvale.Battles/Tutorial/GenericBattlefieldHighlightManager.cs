using System.Numerics;
using Thornvale.Battles.Board;
using Thornvale.Battles.Board.Attacks;
using Thornvale.Battles.Units;
using Thornvale.Battles.Units.Heroes;
using Thornvale.Battles.Window;
using Thornvale.Combat.Rules;
using static Thornvale.Client.Ui.Widgets.TutorialHandPointerHelper;

namespace Thornvale.Battles.Tutorial;

/// <summary>
/// Points at parts of the battle screen for a lesson. The lesson names them by keys; while a key is in the battle's set of highlights, its part stands out.
/// </summary>
public sealed class GenericBattlefieldHighlightManager : Component
{
    const float Dim = .6f;
    [SceneField] TutorialGemsOverlay _gemsOverlay = null!;
    [Inject] GameBoardPresenter3 _gameBoardPresenter = null!;
    [Inject] BoostersPanelPresenter _boostersPanel = null!;
    [Inject] CreaturePresentersManager _creaturePresenters = null!;
    [Inject("HeroDragon")] DragonPresenter _heroesDragonPresenter = null!;
    [Inject] SkillTargetWindowPresenter _boosterInfoWindow = null!;
    [Inject] BattlefieldComboPanelPresenter _battlefieldComboPanelPresenter = null!;
    [Inject] CreatureTurnsQueuePresenter _attackQueuePresenter = null!;
    [Inject] MovesCountPresenter _movesCountPresenter = null!;
    [Inject] AttacksOverlay _attacksOverlay = null!;
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;
    readonly Dictionary<string, HighlightOption> _options = [];

    sealed record HighlightOption(Action Highlight, Action Dehighlight);

    sealed record Pointer(Action<RectTransform> Show, Action Hide);

    /// <summary>
    /// Follows the set until the result is disposed, which also takes back what
    /// still stands out. Keys that are in the set already are not shown.
    /// </summary>
    public IDisposable Setup(IBattlefield battlefield, ObservableSet<string> highlights, BattleHud hud)
    {
        CreateOptions(battlefield, hud);
        var subscription = highlights.Subscribe(AddHighlight, RemoveHighlight);
        return new GenericDisposable(() =>
        {
            subscription.Dispose();
            RemoveHighlight(highlights.Items);
        });
    }

    void AddHighlight(IEnumerable<string> keys)
    {
        foreach (var key in keys) _options.GetValueOrDefault(key)?.Highlight();
    }

    void RemoveHighlight(IEnumerable<string> keys)
    {
        foreach (var key in keys) _options.GetValueOrDefault(key)?.Dehighlight();
    }

    void CreateOptions(IBattlefield battlefield, BattleHud hud)
    {
        _options.Clear();
        Add("hero_turn", true, Arrow(-40, 150, -40), () => RootOf(battlefield.CurrentTurnCreature));
        Add("tiles", false, null, () => _gameBoardPresenter.Object);
        Add("moves_counter", false, Arrow(75, -15, 165), () => _movesCountPresenter.Object);
        Add("player_dragon", true, Hand(TOP_TO_DOWN), () => _heroesDragonPresenter.Object);
        Add("top_bar_color_affinity", false, Arrow(-40, -80, 90), () => hud.ColorRules.Object);
        Also("top_bar_color_affinity", () => battlefield.BoardStrategy?.AddRecommendedMove(new(0, 2), new(1, 3)),
            () => battlefield.BoardStrategy?.ClearRecommendedMoves());
        Add("top_bar_attack_queue", false, Arrow(80, -80, 135), () => _attackQueuePresenter.Object);
        Add("middle_enemy", true, Hand(BOTTOM_RIGHT_TO_CENTER),
            () => RootOf(battlefield.EnemyTeam.AliveCreatures() is { Count: > 0 } enemies ? enemies[enemies.Count / 2] : null));
        Add("healer_hero", true, Hand(TOP_TO_DOWN),
            () => Heroes().Where(hero => hero.Skill is { } skill && SkillHelper.HasType(skill, SkillType.HEAL)).Select(RootOf).FirstOrDefault(root => root != null));
        Add("first_wounded_hero", true, Hand(TOP_TO_DOWN), () => RootOf(Heroes().Find(hero => hero.Health < hero.MaxHealth)));
        Also("first_wounded_hero", () => _objectHighlighter.SetHighlight(_attacksOverlay.Object, true),
            () => _objectHighlighter.SetHighlight(_attacksOverlay.Object, false));
        Add("first_mana_booster", true, Hand(BOTTOM_RIGHT_TO_CENTER),
            () => _boostersPanel.BoosterSlots.FirstOrDefault(slot => slot.Booster?.Skill?.Config.Type == SkillType.MANA)?.Object);
        Add("booster_info", false, null, () => _boosterInfoWindow.Object);
        Also("booster_info", () => _boosterInfoWindow.AllowCancel(false), () => _boosterInfoWindow.AllowCancel(true));
        Add("hero_with_highest_mana_not_full", true, Hand(TOP_TO_DOWN),
            () => RootOf(SelectOnly(Heroes().FindLast(hero => !hero.HasFullMana() && CastsAtOnce(hero)))));
        Add("first_hero_with_full_mana", true, Hand(TOP_TO_DOWN), () => RootOf(Heroes().Find(hero => hero.SkillReady && CastsAtOnce(hero))));
        Add("combo_panel", false, Arrow(-100, 150, -45, mirrored: true), () => _battlefieldComboPanelPresenter.Object);
        Add("autoplay", true, Hand(BOTTOM_LEFT_TO_CENTER), () => hud.AutoPlay.Object);
        foreach (var (key, swap) in TutorialSwap.All) _options[key] = new(() => ShowSwap(swap), HideSwap);

        List<CreatureBattleState> Heroes() => battlefield.HeroTeam.AliveCreatures();

        // Whoever would ask for a target first could not get one, since everything else is dark.
        bool CastsAtOnce(CreatureBattleState hero) => SkillTargetingHandler.CastsAtOnce(hero, battlefield.HeroTeam, battlefield.EnemyTeam);

        // The others no longer look as if they could be chosen.
        CreatureBattleState? SelectOnly(CreatureBattleState? chosen)
        {
            if (chosen == null) return null;
            foreach (var other in Heroes().Where(hero => hero != chosen)) _creaturePresenters.GetPresenter(other)?.SelectionModeChange(false);
            return chosen;
        }
    }

    SceneObject? RootOf(CreatureBattleState? creature) => _creaturePresenters.GetPresenter(creature)?.Object;

    /// <summary>Lifts something above the dimmed screen and points at it. What is not there is passed over.</summary>
    void Add(string key, bool input, Pointer? pointer, Func<SceneObject?> find)
    {
        SceneObject? lifted = null;
        _options[key] = new(
            () =>
            {
                lifted = find();
                if (lifted == null) return;
                _objectHighlighter.SetHighlight(lifted, true, input);
                lifted.Get<HeroPresenter>()?.SetTutorialHighlight(true);
                pointer?.Show(lifted.Rect);
            },
            () =>
            {
                if (lifted == null) return;
                _objectHighlighter.SetHighlight(lifted, false);
                lifted.Get<HeroPresenter>()?.SetTutorialHighlight(false);
                pointer?.Hide();
                lifted = null;
            });
    }

    void Also(string key, Action highlight, Action dehighlight) =>
        _options[key] = new(highlight + _options[key].Highlight, dehighlight + _options[key].Dehighlight);

    Pointer Arrow(float x, float y, float rotation, bool mirrored = false) =>
        new(target => TutorialArrowHelper.ShowArrow(_widgetOverlay, target, new Vector2(x, y), mirrored, rotation),
            () => TutorialArrowHelper.HideArrow(_widgetOverlay));

    Pointer Hand(float rotation) => new(target => ShowHand(_widgetOverlay, target, rotation), () => HideHand(_widgetOverlay));

    void ShowSwap(TutorialSwap swap)
    {
        _gemsOverlay.Show(_gameBoardPresenter.CellParent, swap.Tiles, Dim);
        if (_gameBoardPresenter.GetTilePresenter(swap.From) is { } from && _gameBoardPresenter.GetTilePresenter(swap.To) is { } to)
            ShowHandDrag(_widgetOverlay, from.Rect, to.Rect, swap.HandRotation);
    }

    void HideSwap()
    {
        _gemsOverlay.Hide();
        HideHandDrag(_widgetOverlay);
    }
}
