namespace Thornvale.Battles.Effects.Toasts;

/// <summary>A banner across the screen. Its picture comes first, its words a moment later.</summary>
public abstract class SplashToastBase : Component
{
    const float InitialDelay = .2f, ImagesFadeDuration = .4f, TextsFadeDelay = .15f, FadeOutDuration = .7f, CloseDelay = .25f;
    [SceneField] CanvasGroup _imagesGroup = null!;
    [SceneField] protected CanvasGroup TextsGroup = null!;

    /// <param name="activeDuration">Seconds for which all of it is to be seen.</param>
    public Sequence Animate(float activeDuration)
    {
        const float shown = InitialDelay + ImagesFadeDuration;
        return new Sequence()
            .Append(() =>
            {
                Object.SetActive(true);
                (_imagesGroup.Alpha, _imagesGroup.Rect.Scale, TextsGroup.Alpha) = (0, new(.75f), 0);
            })
            .Insert(InitialDelay, _imagesGroup.FadeTo(1, ImagesFadeDuration))
            .Insert(InitialDelay, _imagesGroup.Rect.ScaleTo(1, ImagesFadeDuration))
            .Insert(InitialDelay + TextsFadeDelay, TextsGroup.FadeTo(1, ImagesFadeDuration - TextsFadeDelay))
            .Insert(shown + activeDuration, _imagesGroup.FadeTo(0, FadeOutDuration))
            .Insert(shown + activeDuration, TextsGroup.FadeTo(0, FadeOutDuration))
            .Interval(CloseDelay)
            .OnEnd(() => Object.SetActive(false));
    }
}
