namespace Thornvale.Client.Ui.Windows;

/// <summary>What a skill does at one of its levels. Those that come later are quiet.</summary>
public sealed class DetailLevelRow : Component
{
    [SceneField] LocalizableText _level = null!;
    [SceneField] Text _levelText = null!, _text = null!;
    [SceneField] ParticleEmitter _stars = null!;

    /// <param name="delay">Seconds after which a new level lights up.</param>
    public void Setup(DetailLevel level, float delay)
    {
        _level.SetIdsWithParams("creature.skill.level", [$"{level.Level}"]);
        Show(level, level.Reached && !level.IsNew);
        if (level.IsNew) new Sequence().Interval(delay).Append(() => Show(level, true)).Append(_stars.Play).Append(_levelText.Rect.PunchScale(.5f, .35f)).For(Rect);
    }

    void Show(DetailLevel level, bool reached)
    {
        _levelText.Color = reached ? Palette.TextGold : Palette.TextOff;
        _text.Value = reached ? HighlightedNumbers.In(level.Text) : level.Text;
        _text.Color = reached ? Palette.Text : Palette.TextOff;
    }
}
