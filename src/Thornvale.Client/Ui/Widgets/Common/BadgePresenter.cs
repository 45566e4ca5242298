using SkiaSharp;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A place in a ranking. The first three stand out.</summary>
public sealed class BadgePresenter : Component
{
    [SceneField] Image _badgeIcon = null!, _badgeContainer = null!;
    [SceneField] Text _badgeNumber = null!;
    /// <summary>For the first, the second, the third and every other place.</summary>
    [SceneField] Sprite[] _guildBadges = [];
    [SceneField] SKColor _firstPlace = Palette.Gold, _secondPlace = Palette.TextSoft, _thirdPlace = Palette.GoldDark;
    [Inject] LocalizationManager _localizationManager = null!;

    /// <param name="topPlace">Counted from 0.</param>
    public void Setup(int topPlace)
    {
        _badgeNumber.Value = _localizationManager.FormatAsRawNumber(topPlace + 1);
        (_badgeIcon.Sprite, _badgeContainer.Color) = topPlace switch
        {
            0 => (_guildBadges[0], _firstPlace),
            1 => (_guildBadges[1], _secondPlace),
            2 => (_guildBadges[2], _thirdPlace),
            _ => (_guildBadges[3], Palette.Clear),
        };
    }
}
