using NodeDisplayData = Thornvale.Heroes.Growth.SkillTrees.HeroSkillTreeDisplayData.NodeDisplayData;

namespace Thornvale.Heroes.Growth.SkillTrees;

/// <summary>A place on a skill tree: gold when the hero has learnt what grows there, with a plus when he can.</summary>
public sealed class SkillTreeNodePresenter : Component
{
    const float Swell = 180 / 132f;

    [SceneField] LongPressButton _button = null!;
    [SceneField] ImageFromBundle2 _icon = null!;
    [SceneField] Image _frame = null!, _arrow = null!;
    [SceneField] CanvasGroup _available = null!, _iconGroup = null!;
    [SceneField] Sprite _owned = null!, _open = null!, _shut = null!;

    public Func<Task>? Clicked { get; set; }
    public Action? LongPressed { get; set; }

    protected override void Awake()
    {
        _button.Subscribe(() => Clicked?.Invoke() ?? Task.CompletedTask);
        _button.LongPressed += () => LongPressed?.Invoke();
        _arrow.Rect.MoveYTo(_arrow.Rect.AnchoredPosition.Y + 15, .5f).Ease(Eases.InOutSine).Loops(-1, LoopKind.Yoyo);
    }

    public void Refresh(NodeDisplayData node)
    {
        Rect.KillTweens();
        Rect.Scale = new(1);
        _icon.Setup(node.Config.IconId, autoLifeCycle: false);
        bool locked = !node.IsOwnedByHero && !node.IsAvailableToUnlock;
        (_icon.Image.Grey, _iconGroup.Alpha) = (locked, locked ? .56f : 1);
        _frame.Sprite = node.IsOwnedByHero ? _owned : node.IsAvailableToUnlock ? _open : _shut;
        _available.Alpha = node.IsAvailableToUnlock ? 1 : 0;
    }

    /// <summary>It swells, changes, and settles.</summary>
    public Sequence ChangeTo(NodeDisplayData node, float duration) =>
        new Sequence().Append(Rect.ScaleTo(Swell, duration).Ease(Eases.OutCubic)).Append(() =>
        {
            Refresh(node);
            Rect.ScaleTo(1, duration).From(new(Swell)).Ease(Eases.OutBack);
        }).Interval(duration);
}
