namespace Thornvale.Arena.Pvp;

/// <summary>A ribbon that drops in, stays for a moment, and leaves.</summary>
public sealed class NewWeekBanner : Component
{
    const float Drop = .3f, Stays = 1.5f, Fade = .5f;

    [SceneField] TitleRibbon _title = null!;
    [SceneField] CanvasGroup _group = null!;

    public void Show(string ids)
    {
        _title.TitleIds = ids;
        Object.SetActive(true);
        _group.Alpha = 1;
        new Sequence().Append(Rect.ScaleTo(1.3f, Drop).From(new(.2f)).Ease(Eases.OutBack)).Interval(Stays)
            .Append(_group.FadeTo(0, Fade)).Append(() => Object.SetActive(false));
    }
}
