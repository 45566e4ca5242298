namespace Thornvale.Battles.Units;

/// <summary>Pops the sign of a skill when it is used.</summary>
public sealed class SkillIconAnimator : Component
{
    [SceneField] Image _skillImage = null!;
    [Inject] IAssets _assets = null!;
    string? _currentIconId;

    /// <summary>An icon that pops already is not restarted.</summary>
    public Sequence OnSkillActivated(string iconId)
    {
        var sequence = new Sequence();
        if (iconId.Length == 0 || iconId == _currentIconId) return sequence;
        _currentIconId = iconId;
        var icon = _assets.Get<Sprite>(iconId);
        var rect = _skillImage.Rect;
        return sequence
            .Append(() =>
            {
                (_skillImage.Sprite, _skillImage.Alpha, rect.Scale) = (icon, 0, new(.25f));
                _skillImage.Object.SetActive(true);
            })
            .Append(_skillImage.FadeTo(1, .2f))
            .Join(rect.ScaleTo(1, .3f).Ease(Eases.OutCubic))
            .Append(rect.ScaleTo(.65f, .4f).Ease(Eases.InCirc))
            .Insert(.5f, _skillImage.FadeTo(0, .2f))
            .OnEnd(() =>
            {
                _skillImage.Object.SetActive(false);
                _currentIconId = null;
            });
    }
}
