using Thornvale.Client.Services.Switches;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>The stars of a creature in a small icon: strips of six that lie over each other.</summary>
public sealed class SimpleCreatureIconStars : Component
{
    const float Places = 6;

    [SceneField] Image _emptyStars = null!, _ascensionStars = null!, _awakeStars = null!, _bloodStars = null!;
    [Inject] ActiveFeaturesService _activeFeaturesService = null!;

    public void Setup(int ascension, int awake, int bloodStars)
    {
        _ascensionStars.FillAmount = ascension / Places;
        _emptyStars.FillAmount = 1 - _ascensionStars.FillAmount;
        _awakeStars.FillAmount = awake / Places;
        _bloodStars.FillAmount = _activeFeaturesService.IsFeatureActive(Features.HERO_SKILL_TREE) ? bloodStars / Places : 0;
    }
}
