namespace Thornvale.Battles.MultiBattle;

/// <summary>Counts the battles of a run. It is there only while one runs; a click on it ends the run.</summary>
public sealed class MultiBattleIndicatorPresenter : PanelBase<MultiBattleIndicator>
{
    [SceneField] LocalizableText _battleCounter = null!;
    [SceneField] Button _bgButton = null!;
    [SceneField] Image _trail = null!, _pulse = null!;
    [Inject] LocalizationManager _localizationManager = null!;
    Tween? _rotateAnimation, _pulseAnimation;

    protected override void BindModel()
    {
        DisposeOnUnbind(_bgButton.Subscribe(Model.FinishMultiBattleActionAsync));
        Model.Changed += Refresh;
        Refresh();
    }

    protected override void UnbindModel() => Model.Changed -= Refresh;

    public override void Activate()
    {
        base.Activate();
        if (!Model.Visible) return;
        _pulseAnimation = _pulse.FadeTo(.3f, .5f).From(0).Loops(-1, LoopKind.Yoyo);
        _rotateAnimation = _trail.Rect.RotateTo(-360, 1.9f).From(0).Ease(Eases.Linear).Loops(-1);
    }

    public override void Deactivate()
    {
        base.Deactivate();
        _pulseAnimation?.Kill();
        _rotateAnimation?.Kill();
    }

    void Refresh()
    {
        Object.SetActive(Model.Visible);
        _battleCounter.SetParameters(_localizationManager.FormatAsRawNumber(Model.CurrentBattle), _localizationManager.FormatAsRawNumber(Model.MaxBattles));
    }
}
