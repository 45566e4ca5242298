namespace Thornvale.Arena.Dragons;

/// <summary>A measuring post with the next star on top. The badge climbs as the dragon grows.</summary>
public sealed class DragonLevelBarComponent : Component
{
    const float Foot = 82, Height = 590, ClimbTime = .5f;

    [SceneField] Image _fill = null!, _badge = null!;
    [SceneField] SceneObject _star = null!, _maxLevelLabel = null!;
    [SceneField] Text _level = null!, _rightLevelLabel = null!;
    /// <summary>One for each tile colour.</summary>
    [SceneField] Sprite[] _badges = [];
    float _share = -1;

    /// <summary>Another dragon comes.</summary>
    public void Clear() => _share = -1;

    public void Setup(TileColor color, int level, int minLevel, int maxLevel, bool isMax)
    {
        (_badge.Sprite, _level.Value) = (_badges.For(color), $"{level}");
        _rightLevelLabel.Value = $"{level}/{maxLevel}";
        _star.SetActive(!isMax);
        _maxLevelLabel.SetActive(isMax);
        var share = isMax || maxLevel <= minLevel ? 1 : (level - minLevel) / (float)(maxLevel - minLevel);
        if (share == _share) return;
        _badge.Rect.KillTweens();
        if (_share < 0) Show(share);
        else Tween.Value(_share, share, ClimbTime, Show).Ease(Eases.OutBack).For(_badge.Rect);
        _share = share;
    }

    void Show(float share)
    {
        _fill.FillAmount = share;
        _badge.Rect.AnchoredPosition = _badge.Rect.AnchoredPosition with { Y = Foot + Height * share };
    }
}
