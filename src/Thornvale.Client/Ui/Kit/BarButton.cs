namespace Thornvale.Client.Ui.Kit;

/// <summary>A place in the bar below the main screens. The chosen one rises on gold.</summary>
public sealed class BarButton : KitPiece, IClickable
{
    const float Small = 84, Large = 104;
    [SceneField] Image _icon = null!;
    [SceneField] Text _label = null!;
    [SceneField] SceneObject _gold = null!, _dot = null!, _lock = null!, _loading = null!;
    [SceneField] ParticleEmitter _flash = null!;
    bool _unlocking;

    public Sprite? Icon { get; set { field = value; Refresh(); } }
    public string Label { get; set { field = value; Refresh(); } } = "";
    /// <summary>The key of a text, in place of the words.</summary>
    [TextKey] public string LabelIds { get; set { field = value; Refresh(); } } = "";
    public bool Selected { get; set { field = value; Refresh(); } }
    public bool Notification { get; set { field = value; Refresh(); } }
    public bool Locked { get; set { field = value; Refresh(); } }

    /// <summary>What it opens is still on its way.</summary>
    public bool Waiting { get; set { field = value; Refresh(); } }

    protected override void Show()
    {
        var locked = Locked || _unlocking;
        _gold.SetActive(Selected);
        _icon.SetSprite(Icon);
        _icon.Grey = locked || Waiting;
        _icon.Rect.SetSize(new(Selected ? Large : Small));
        _label.SetText(Label, LabelIds);
        _label.FontSize = Selected ? 28 : 26;
        _label.Color = locked ? Palette.TextOff : Selected ? Palette.Text : Palette.TextSoft;
        _dot.SetActive(Notification);
        _lock.SetActive(locked);
        _loading.SetActive(Waiting && !locked);
    }

    /// <summary>Swells while it is still locked, and opens with a flash.</summary>
    public Tween UnlockAnimation()
    {
        SetUnlocking(true);
        return new Sequence()
            .Append(_icon.Rect.ScaleTo(1.2f, 1.5f).Ease(Eases.OutCubic))
            .Insert(.7f, _flash.Play)
            .Insert(1.5f, () => SetUnlocking(false))
            .Append(_icon.Rect.ScaleTo(1, 1.5f).Ease(Eases.OutCubic))
            .OnEnd(() => SetUnlocking(false));
    }

    void SetUnlocking(bool unlocking)
    {
        _unlocking = unlocking;
        Refresh();
    }
}
