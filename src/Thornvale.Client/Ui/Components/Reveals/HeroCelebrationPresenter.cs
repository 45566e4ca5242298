using SkiaSharp;
using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;
using static Thornvale.Client.Ui.Components.HeroCelebration;

namespace Thornvale.Client.Ui.Components;

public sealed class HeroCelebrationPresenter : PanelBase<HeroCelebration>
{
    const int Places = 6;
    /// <summary>Seconds. Without his figure the celebration goes on.</summary>
    const float LongestWait = 3;
    /// <summary>How long the end stands still.</summary>
    const float Hold = 4;

    [SceneField] PrefabFromBundle _figure = null!;
    [SceneField] AnimatedCircle _circle = null!;
    [SceneField] Image _rays = null!;
    [SceneField] TitleRibbon _name = null!;
    [SceneField] StarRow _stars = null!;
    [SceneField] LocalizableText _closing = null!;
    [SceneField] CanvasGroup _light = null!, _stage = null!, _nameGroup = null!, _starsGroup = null!, _closingGroup = null!;
    [SceneField] ParticleEmitter _thunder = null!, _starBurst = null!;
    [SceneField] ActionButton _finish = null!;
    /// <summary>One for each rarity.</summary>
    [SceneField] Sprite[] _raysOf = [];
    [Inject] AssetBundleMap _bundles = null!;
    Sequence? _running;
    bool _finished;

    protected override void BindModel()
    {
        var (hero, won) = (Model.Hero, Model.For);
        _finished = false;
        _light.Alpha = _stage.Alpha = _nameGroup.Alpha = _starsGroup.Alpha = _closingGroup.Alpha = 0;
        _rays.Sprite = _raysOf.For(hero.Rarity);
        _circle.Setup(hero.Color);
        _name.TitleIds = LocalizationHelper.CreatureName(hero.CreatureConfigId);
        _closing.IDS = $"heroes.celebration.{won}".ToLowerInvariant();
        // As he was before.
        (_stars.Of, _stars.Count) = (Places, hero.Ascension - (won == Occasion.ASCENSION ? 1 : 0));
        (_stars.Awakened, _stars.Blood) = (hero.Awakening - (won == Occasion.AWAKENING ? 1 : 0), hero.BloodStars - (won == Occasion.BLOOD_STAR ? 1 : 0));
        DisposeOnUnbind(_finish.Subscribe(Finish));
        if (_bundles.GetBundlePrefab(hero.AppearanceId) is { } bundle) DisposeOnUnbind(_figure.Setup(bundle, hero.AppearanceId));
        Run(CancelOnUnbind()).Forget();
    }

    protected override void UnbindModel()
    {
        _running?.Kill();
        _running = null;
        Model.End(left: true);
    }

    async Task Run(CancellationToken cancel)
    {
        var limit = Game.Loop.Delay(LongestWait, cancel);
        await Game.Loop.Until(() => _figure.Figure != null || limit.IsCompleted || _finished, cancel);
        if (!_finished) await (_running = Celebrate()).Wait(cancel, complete: true); // or the next hero would stay as small as this one was
        cancel.ThrowIfCancellationRequested();
        Model.End();
    }

    void Finish()
    {
        _finished = true;
        _running?.Kill(complete: true);
    }

    Sequence Celebrate()
    {
        const float coming = .5f, star = 1.6f, flash = 2.8f, closing = 4;
        var hero = Model.Hero;
        var middle = (Places - 1) / 2f;
        var newStar = Model.For switch
        {
            Occasion.ASCENSION => hero.Ascension - 1,
            Occasion.AWAKENING => hero.Awakening - 1,
            Occasion.BLOOD_STAR => hero.BloodStars - 1,
            _ => middle,
        };
        _starBurst.Rect.AnchoredPosition = _starBurst.Rect.AnchoredPosition with { X = (newStar - middle) * _stars.StarSize };
        var show = new Sequence()
            .Insert(0, _light.FadeTo(1, coming)).Insert(0, _circle.StartAnimation(coming)).Insert(coming, _circle.ProperAnimation())
            .Insert(coming, _stage.FadeTo(1, .3f)).Insert(coming, _figure.Rect.ScaleTo(_figure.Rect.Scale, 1).From(_figure.Rect.Scale * .85f).Ease(Eases.OutBack))
            .Insert(coming, _nameGroup.FadeTo(1, .6f))
            .Insert(coming + .2f, _starsGroup.FadeTo(1, .6f)).Insert(coming + .2f, _stars.Rect.ScaleTo(1, .6f).From(new(2)))
            .Insert(coming + .1f, _thunder.Play)
            .Insert(star, _starBurst.Play).Insert(star, () => _stars.ChangeTo(hero.Ascension, hero.Awakening, hero.BloodStars))
            .Insert(closing, _closingGroup.FadeTo(1, .5f)).Insert(closing + .5f, _closingGroup.FadeTo(1, Hold));
        if (_figure.Figure is not { } figure) return show;
        figure.Material.SetColor("_Black", SKColors.Black);
        return show
            .Insert(flash, figure.Material.To("_Black", new SKColor(170, 170, 170), .15f))
            .Insert(flash + .15f, figure.Material.To("_Black", SKColors.Black, .85f));
    }
}
