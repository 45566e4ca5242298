using Thornvale.Client.Services.Localization;

namespace Thornvale.Client.Ui.Windows;

/// <summary>What a skill does at one of its levels. Those that come later are quiet.</summary>
public sealed class DetailLevelRow : Component
{
    [SceneField] LocalizableText _level = null!;
    [SceneField] Text _levelText = null!, _text = null!;

    public void Setup(DetailLevel level)
    {
        _level.SetIdsWithParams("creature.skill.level", [$"{level.Level}"]);
        _levelText.Color = level.Reached ? Palette.TextGold : Palette.TextOff;
        _text.Value = level.Reached ? HighlightedNumbers.In(level.Text) : level.Text;
        _text.Color = level.Reached ? Palette.Text : Palette.TextOff;
    }
}
