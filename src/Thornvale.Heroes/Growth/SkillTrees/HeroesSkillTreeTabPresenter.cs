using SkiaSharp;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;
using static Thornvale.Heroes.Growth.SkillTrees.HeroesSkillTreeTab;

namespace Thornvale.Heroes.Growth.SkillTrees;

public sealed class HeroesSkillTreeTabPresenter : PanelBase<HeroesSkillTreeTab>
{
    [SceneField] SkillTreeMainStatButtonPresenter[] _treeMainStatButtonPresenters = [];
    [SceneField] SkillTreeComponent _skillTreeComponent = null!;
    [SceneField] AdvancedTabs _tabs = null!;
    [SceneField] SceneObject _loadingIndicator = null!;
    [SceneField] ActionButton _retry = null!;
    [SceneField] Image _rays = null!, _glowBackground = null!, _lock = null!;
    [SceneField] CanvasGroup _canvasGroup = null!, _lockCanvasGroup = null!;
    [SceneField] Sprite _lockShut = null!, _lockOpen = null!;
    [SceneField] PrefabFromBundle _figure = null!;
    [SceneField] SKColor _ofHealth = SKColors.White, _ofAttack = SKColors.White, _ofDefense = SKColors.White;
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;
    Sequence? _animationSequence;
    /// <summary>The player may come back from a celebration just when something changes.</summary>
    bool _drawn;
    SceneObject? _highlighted;

    protected override void BindModel()
    {
        (_canvasGroup.Alpha, _drawn) = (0, false);
        _skillTreeComponent.Setup(Model.ProcessNodeWithIndexAsync, Model.ShowSkillNodeDescription);
        foreach (var button in _treeMainStatButtonPresenters) (button.Selected, button.Upgraded) = (Model.SelectTree, Model.UpgradeMainStatAsync);
        DisposeOnUnbind(_retry.Subscribe(Model.LoadAsync));
        Model.StateChanged += OnStateChange;
        OnStateChange(Model.CurrentState);
    }

    protected override void UnbindModel()
    {
        Model.StateChanged -= OnStateChange;
        _animationSequence?.Kill(complete: true);
        Highlight(null);
        _figure.CleanUp();
    }

    void OnStateChange(State state)
    {
        _animationSequence?.Kill(complete: true);
        _tabs.Setup(Model.HeroId, Mode.SKILL_TREE);
        _loadingIndicator.SetActive(state == State.LOADING_DATA);
        _retry.Object.SetActive(state != State.LOADING_DATA && Model.CurrentSelectedSkillTree == null);
        Highlight(state == State.SHOW_TUTORIAL ? SelectedButton?.Object : null);
        if (Model.CurrentSelectedSkillTree is not { } tree || state == State.LOADING_DATA) return;
        if (!_drawn)
        {
            _drawn = true;
            Refresh();
            _canvasGroup.FadeTo(1, .3f);
        }
        switch (state)
        {
            case State.UPGRADE_MAIN_STAT: Animate(SelectedButton!.AnimateUpgradeStatProcess(tree.StatProgress)); break;
            case State.UPGRADE_MAIN_STAT_MAX:
                Animate(SelectedButton!.AnimateUpgradeStatProcess(1), _skillTreeComponent.FillTrunk(), OpenLock(),
                    _skillTreeComponent.CreateNodeUnlockTween(0, tree));
                break;
            case State.BUY_NODE: Animate(_skillTreeComponent.CreateBuyNodeSequence(Model.BoughtNodeId, tree)); break;
            default: Refresh(); break;
        }
    }

    SkillTreeMainStatButtonPresenter? SelectedButton =>
        Array.Find(_treeMainStatButtonPresenters, button => button.SkillTreeId == Model.CurrentSelectedSkillTree?.SkillTreeId);

    /// <summary>One after the other, and then all is as it should be.</summary>
    void Animate(params Tween[] steps)
    {
        _animationSequence = new();
        foreach (var step in steps) _animationSequence.Append(step);
        _animationSequence.Append(Refresh);
    }

    Sequence OpenLock() => new Sequence().Append(() => _lock.Sprite = _lockOpen)
        .Append(_lock.Rect.ScaleTo(1.5f, .5f).From(new(1))).Join(_lockCanvasGroup.FadeTo(0, .5f).From(1));

    void Refresh()
    {
        if (Model.CurrentSelectedSkillTree is not { } tree) return;
        foreach (var (button, data) in _treeMainStatButtonPresenters.Zip(Model.HeroSkillTreeDisplayDatas)) button.Refresh(data, data == tree);
        _skillTreeComponent.Refresh(tree);
        (_lock.Sprite, _lock.Rect.Scale, _lockCanvasGroup.Alpha) = (_lockShut, new(1), tree.IsMainStatMaxedOut ? 0 : 1);
        var color = tree.MainAttribute switch { CreatureAttribute.ATTACK => _ofAttack, CreatureAttribute.DEFENSE => _ofDefense, _ => _ofHealth };
        (_rays.Color, _glowBackground.Color) = (color.WithAlpha(112), color.WithAlpha(176));
        _figure.Show(Model.Hero?.AppearanceId ?? "");
    }

    void Highlight(SceneObject? button)
    {
        if (button == _highlighted) return;
        if (_highlighted != null) _objectHighlighter.SetHighlight(_highlighted, false);
        if (button != null) _objectHighlighter.SetHighlight(button, true);
        _highlighted = button;
    }
}
