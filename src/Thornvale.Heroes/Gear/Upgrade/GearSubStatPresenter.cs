namespace Thornvale.Heroes;

/// <summary>A place for a lesser statistic. Before it opens, it tells at which level that will be.</summary>
public sealed class GearSubStatPresenter : Component
{
    [SceneField] GearStatRow _stat = null!;
    [SceneField] SceneObject _open = null!, _closed = null!;
    [SceneField] LocalizableText _nextLevel = null!;
    [SceneField] CanvasGroup _light = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(StatisticsModification? stat, int opensAt)
    {
        _open.SetActive(stat != null);
        _closed.SetActive(stat == null);
        if (stat != null) _stat.Setup(stat);
        else _nextLevel.SetParameters([_texts.FormatAsRawNumber(opensAt)]);
    }

    /// <summary>It is new, or has risen.</summary>
    public void Highlight(float delay)
    {
        _light.Object.Rect.KillTweens();
        _light.Alpha = 0;
        new Sequence().Interval(delay).Append(_light.FadeTo(1, .2f)).Interval(.3f).Append(_light.FadeTo(0, .4f)).For(_light.Object.Rect);
    }
}
