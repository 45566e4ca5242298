using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;

namespace Thornvale.Battles.Effects.Toasts;

/// <summary>Tells how much time is left.</summary>
public sealed class SplashTimerToast : SplashToastBase
{
    [SceneField] LocalizableText _headerText = null!;
    [SceneField] Text _valueText = null!;
    [Inject] LocalizationManager _localizationManager = null!;

    public void Setup(string header, long secondsLeft) => (_headerText.IDS, _valueText.Value) = (header, _localizationManager.FormatAsTimer(secondsLeft, 2));
}
