using System.Numerics;
using SkiaSharp;
using Thornvale.Client.Services.BattlePass;
using Thornvale.Social.Profile;

namespace Thornvale.Social.BattlePass;

/// <summary>A level of the mine: a gallery at each side, and the shaft between them. The rope is the bar; it reaches as far down as the player has come.</summary>
public sealed class BattlePassLevelItemPresenter : Component
{
    const float Half = 98, SinkTime = .6f;

    /// <summary>So many levels below the player somebody waits.</summary>
    const int EyesBelow = 1;

    /// <summary>The earth grows darker with each level below him.</summary>
    const float Dusk = .09f, Darkest = .55f;

    static readonly SKColor Ahead = new(0x70, 0x70, 0x80);

    [SceneField] Image _earth = null!, _badge = null!;
    [SceneField] Sprite[] _grounds = [];
    [SceneField] RectTransform _upperRope = null!, _lowerRope = null!, _bucket = null!;
    [SceneField] Figure _player = null!;
    [SceneField] Text _level = null!, _bucketLevel = null!;
    [SceneField] Image _eyes = null!;
    [SceneField] PassGallery _free = null!, _premium = null!;
    [Inject] IAssets _assets = null!;
    [Inject] PlayerFigures _figures = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Show(BattlePassLevelItem item, BattlePassPanel panel)
    {
        _earth.Sprite = _grounds[item.Level % _grounds.Length];
        var light = 1 - Math.Clamp((item.Level - item.Reached) * Dusk, 0, Darkest);
        _earth.Color = new((byte)(255 * light), (byte)(255 * light), (byte)(255 * (.3f + .7f * light)));
        _badge.Sprite = _assets.Get<Sprite>(PlayerIconPresenter.PrestigeBadge(panel.Prestige));
        _badge.Color = item.IsReached ? SKColors.White : Ahead;
        _level.Value = _bucketLevel.Value = _texts.FormatAsRawNumber(item.Level);
        _badge.Object.SetActive(!item.IsCurrent);
        _eyes.Object.SetActive(item.Level == item.Reached + EyesBelow);
        ShowShaft(item);
        _free.Clicked = () => panel.OnLevelItemSelected(item, BattlePassRewardType.FREE);
        _premium.Clicked = () => panel.OnLevelItemSelected(item, BattlePassRewardType.PREMIUM);
        _free.Show(item.Level, item.Info.FreeRewards, item.Info.FreeRewardStatus, isLocked: false);
        _premium.Show(item.Level, item.Info.PremiumRewards, item.Info.PremiumRewardStatus, item.IsLocked);
    }

    /// <summary>The player sinks to this beam from the one above.</summary>
    public void Sink()
    {
        Object.ToFront();
        _bucket.MoveTo(default, SinkTime).From(new Vector2(0, 2 * Half)).Ease(Eases.InOutQuad);
    }

    void ShowShaft(BattlePassLevelItem item)
    {
        _bucket.Object.SetActive(item.IsCurrent);
        if (item.IsCurrent) _player.Data = _figures.Own;
        // Half of the way to the next level lies in this row, and half in the next one.
        var upper = item.IsReached ? 1 : item.Level == item.Reached + 1 ? Math.Clamp(2 * item.Progress - 1, 0, 1) : 0;
        var lower = item.Level < item.Reached ? 1 : item.IsCurrent ? Math.Clamp(2 * item.Progress, 0, 1) : 0;
        Reach(_upperRope, upper);
        Reach(_lowerRope, lower);
    }

    static void Reach(RectTransform rope, float part)
    {
        rope.Object.SetActive(part > 0);
        rope.SetSize(new(rope.Size.X, Half * part));
    }
}
