namespace Thornvale.Arena.Dragons;

/// <summary>Tells everybody that the tavern has grown, and goes again.</summary>
public sealed class TavernLevelUpBannerComponent : Component
{
    const float Comes = .35f, Stays = 2.2f, Goes = .5f;
    [SceneField] TitleRibbon _title = null!;
    [SceneField] CanvasGroup _group = null!;
    [SceneField] ParticleEmitter _particles = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Show(int level)
    {
        Object.SetActive(true);
        Rect.KillTweens();
        _title.Title = _texts.GetText("tavern.new_level_unlocked.header", $"{level}");
        _group.Alpha = 1;
        new Sequence().Append(Rect.ScaleTo(1, Comes).From(new(.3f)).Ease(Eases.OutBack)).Append(_particles.Play).Interval(Stays).Append(_group.FadeTo(0, Goes))
            .Append(() => Object.SetActive(false)).For(Rect);
    }
}
