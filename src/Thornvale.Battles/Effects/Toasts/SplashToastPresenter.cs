namespace Thornvale.Battles.Effects.Toasts;

/// <summary>Announces events of the battle. Each display can be awaited or stand in a longer animation.</summary>
public sealed class SplashToastPresenter : Component
{
    [SceneField] SplashToast _standardSplashToast = null!;
    [SceneField] SplashWithSpriteToast _iconSplashToast = null!;

    public Sequence Display(string header, string description, string value, float activeDuration)
    {
        _standardSplashToast.Setup(header, description, value);
        return _standardSplashToast.Animate(activeDuration);
    }

    public Sequence Display(string header, string name, string icon, string description, float activeDuration)
    {
        _iconSplashToast.Setup(header, name, icon, description);
        return _iconSplashToast.Animate(activeDuration);
    }
}
