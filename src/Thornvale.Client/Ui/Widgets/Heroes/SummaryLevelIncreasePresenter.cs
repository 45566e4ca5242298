using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>From a level to a higher one, if there is any.</summary>
public sealed class SummaryLevelIncreasePresenter : Component
{
    [SceneField] Image _bannerMin = null!, _bannerMax = null!, _chevrons = null!;
    [SceneField] Text _levelMin = null!, _levelMax = null!;
    [SceneField] ParticleEmitter _bannerParticle = null!;
    /// <summary>One for each tile colour.</summary>
    [SceneField] Sprite[] _banners = [];

    public void Setup(TileColor color, int currentLevel, int maxLevel)
    {
        _bannerMin.Sprite = _bannerMax.Sprite = _banners.For(color);
        (_levelMin.Value, _levelMax.Value) = ($"{currentLevel}", $"{maxLevel}");
        foreach (var part in (Image[])[_bannerMax, _chevrons]) part.Object.SetActive(maxLevel > currentLevel);
    }

    /// <summary>Counts up, level by level.</summary>
    public Sequence AnimateLevelCollected(int currentLevel, int maxLevel)
    {
        _levelMax.Value = $"{currentLevel}";
        var count = new Sequence().Append(_bannerMax.Rect.ScaleTo(1.35f, .3f).From(new(1)).Ease(Eases.OutBack)).Append(_bannerParticle.Play).Interval(.2f);
        for (int level = currentLevel + 1; level <= maxLevel; level++)
        {
            int now = level;
            count.Append(() => _levelMax.Value = $"{now}").Interval(.15f);
        }
        return count.Append(_bannerMax.Rect.ScaleTo(1, .2f));
    }
}
