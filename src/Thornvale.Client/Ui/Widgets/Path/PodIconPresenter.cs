using Thornvale.Client.Services.Quests;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>The icon of the Path with a banner that says what is next. When that is done, its prize looks out of the icon.</summary>
public sealed class PodIconPresenter : PanelBase<PodIcon>
{
    const float Slide = .35f, Hop = .5f;

    [SceneField] SideIcon _icon = null!;
    [SceneField] ItemIcon _reward = null!;
    [SceneField] SceneObject _paper = null!;
    [SceneField] RectTransform _slip = null!;
    [SceneField] Text _text = null!;
    [SceneField] Button _description = null!;
    [SceneField] SignButton _expand = null!, _shrink = null!;
    [SceneField] ParticleEmitter _sparks = null!;
    Tween? _next;

    protected override void BindModel()
    {
        if (!HasModel) return;
        DisposeOnUnbind(_icon.Subscribe(() => { if (!IsTurning) Model.IconClick(); }));
        DisposeOnUnbind(_description.Subscribe(Click));
        _reward.Clicked = Click;
        DisposeOnUnbind(_expand.Subscribe(Expand));
        DisposeOnUnbind(_shrink.Subscribe(Shrink));
        Model.OnClaim += Celebrate;
        DisposeOnUnbind(new GenericDisposable(() => Model.OnClaim -= Celebrate));
        Follow(Model, Refresh);
    }

    float Hidden => -_slip.Size.X;

    /// <summary>A prize was taken, and the next step is not out yet. Whoever clicks twice has not meant it.</summary>
    bool IsTurning => _next is { Running: true };

    Task Click() => IsTurning ? Task.CompletedTask : Model.DescriptionClick();

    void Expand()
    {
        Model.ExpandClick();
        _slip.MoveXTo(0, Slide).From(Hidden).Ease(Eases.OutCubic);
    }

    async Task Shrink()
    {
        await _slip.MoveXTo(Hidden, Slide).Ease(Eases.InQuad).Wait(CancelOnUnbind());
        Model.ExpandClick();
    }

    /// <summary>The slip goes in with the old step and comes out with the next one.</summary>
    void Celebrate()
    {
        _sparks.Play();
        _next = _icon.Rect.PunchScale(.2f, Hop, 3);
        if (Model.IsExpanded) _slip.MoveXTo(0, Slide).From(Hidden).Ease(Eases.OutCubic);
        Refresh();
    }

    void Refresh()
    {
        Object.SetActive(Model.Visible);
        if (!Model.Visible) return;
        (_icon.Off, _icon.Notification) = (!Model.Unlocked, Model.CanClaim);
        _paper.SetActive(Model.IsExpanded);
        _expand.Object.SetActive(Model.Unlocked && !Model.IsExpanded);
        if (Model.IsExpanded) _slip.AnchoredPosition = new(0, _slip.AnchoredPosition.Y);
        _text.Value = Model.GetDescription();
        _text.Color = Model.CanClaim ? Palette.TextGold : Palette.Text;
        _reward.Object.SetActive(Model is { CanClaim: true, Reward: not null });
        if (Model is { CanClaim: true, Reward: { } reward }) _reward.Setup(reward);
    }
}
