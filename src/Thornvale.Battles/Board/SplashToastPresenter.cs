using Thornvale.Client.Services.Localization;
using Thornvale.Stage;

namespace Thornvale.Battles.Board;

/// <summary>Large words across the screen.</summary>
public sealed class SplashToastPresenter : Component
{
    [SceneField] LocalizableText _header = null!, _description = null!;
    [SceneField] CanvasGroup _group = null!;

    public Sequence Display(string header, string description, string value, float activeDuration)
    {
        return new Sequence()
            .Append(() => Show(header, description, value))
            .Append(_group.FadeTo(1, .2f))
            .Interval(activeDuration)
            .Append(_group.FadeTo(0, .3f))
            .OnEnd(() => Object.SetActive(false));
    }

    void Show(string header, string description, string value)
    {
        _group.Alpha = 0;
        Object.SetActive(true);
        _header.SetIdsWithParams(header, value);
        _description.IDS = description;
    }
}
