using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>From a level to a higher one, if there is any.</summary>
public sealed class SummaryLevelIncreasePresenter : Component
{
    const float LevelTime = .15f;

    [SceneField] Image _bannerMin = null!, _bannerMax = null!, _chevrons = null!;
    [SceneField] Text _levelMin = null!, _levelMax = null!;
    [SceneField] ParticleEmitter _bannerParticle = null!;
    /// <summary>One for each tile colour.</summary>
    [SceneField] Sprite[] _banners = [];
    [Inject(Optional = true)] SoundsManager? _sounds = null; // the gallery is silent

    public void Setup(TileColor color, int currentLevel, int maxLevel)
    {
        _bannerMin.Sprite = _bannerMax.Sprite = _banners.For(color);
        (_levelMin.Value, _levelMax.Value) = ($"{currentLevel}", $"{maxLevel}");
        foreach (var part in (Image[])[_bannerMax, _chevrons]) part.Object.SetActive(maxLevel > currentLevel);
    }

    /// <summary>Counts up, level by level. The last one is heard, also by those who don't wait for it.</summary>
    public Sequence AnimateLevelCollected(int currentLevel, int maxLevel)
    {
        _levelMax.Value = $"{currentLevel}";
        return new Sequence()
            .Append(_bannerMax.Rect.ScaleTo(1.35f, .3f).From(new(1)).Ease(Eases.OutBack)).Append(_bannerParticle.Play)
            .Append(Tween.Value(currentLevel, maxLevel, LevelTime * (maxLevel - currentLevel), Reach).Ease(Eases.Linear))
            .Interval(LevelTime).Append(_bannerMax.Rect.ScaleTo(1, .2f));

        void Reach(float level)
        {
            _levelMax.Value = $"{(int)level}";
            if (level == maxLevel) _sounds?.PlayUISound(UISoundId.ArenaLevelUpHero);
        }
    }
}
