using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.App;

/// <summary>The painted hero of the fair, out of whom a sheep looks until somebody takes its place. Whoever comes is greeted here.</summary>
public sealed class GreetingStage : Component
{
    const float SheepDucks = 4, Depth = 420;
    [SceneField] RectTransform _sheep = null!, _dragon = null!;
    [SceneField] CanvasGroup _claws = null!, _dialog = null!, _buttons = null!;
    [SceneField] ParticleEmitter _fire = null!;
    [SceneField] Image _white = null!;
    [SceneField] TitleRibbon _title = null!;
    [SceneField] LocalizableText _words = null!;
    [SceneField] TypewriterTextAnimation _typewriter = null!;
    [SceneField] Button _skipDialog = null!;
    [SceneField] ActionButton _continue = null!, _signIn = null!;
    [Inject] SoundsManager _sounds = null!;
    float _sheepUp, _dragonUp;
    Sequence? _motion;

    protected override void Awake()
    {
        (_sheepUp, _dragonUp) = (_sheep.AnchoredPosition.Y, _dragon.AnchoredPosition.Y);
        _skipDialog.Clicked += _typewriter.Finish;
    }

    /// <param name="texts">The keys of its texts begin with this.</param>
    /// <param name="signIn">Nothing where nobody can.</param>
    /// <returns>Ends it.</returns>
    public IDisposable Setup(string texts, Func<Task> onContinue, Func<Task<Result>>? signIn)
    {
        (_title.TitleIds, _words.IDS, _continue.LabelIds) = ($"{texts}.title", $"{texts}.greeting", $"{texts}.continue");
        _signIn.Object.SetActive(signIn != null);
        var (continues, signsIn) = (_continue.Subscribe(onContinue), signIn == null ? null : _signIn.Subscribe(signIn));
        return new GenericDisposable(() =>
        {
            continues.Dispose();
            signsIn?.Dispose();
        });
    }

    protected override void OnEnable()
    {
        _white.Alpha = _claws.Alpha = _dialog.Alpha = _buttons.Alpha = 0;
        _buttons.Interactable = true;
        _motion = new Sequence()
            .Append(_sheep.MoveYTo(_sheepUp, .4f).From(_sheepUp - Depth).Ease(Eases.OutBack))
            .Insert(.7f, _claws.FadeTo(1, .15f))
            .Insert(.7f, _dragon.MoveYTo(_dragonUp, .5f).From(_dragonUp - Depth).Ease(Eases.OutCubic))
            .Insert(.7f, _typewriter.Restart)
            .Insert(.7f, _dialog.FadeTo(1, .3f))
            .Insert(.9f, _buttons.FadeTo(1, .2f))
            .OnComplete(Duck);
    }

    protected override void OnDisable() => _motion?.Kill();

    void Duck() => _motion = new Sequence()
        .Interval(SheepDucks)
        .Append(_sheep.MoveYTo(_sheepUp - Depth, .15f).Loops(2, LoopKind.Yoyo))
        .Loops(-1);

    /// <summary>Somebody takes the place of the sheep, and the dragon has seen it.</summary>
    public async Task Leave()
    {
        _motion?.Kill();
        _typewriter.Finish();
        _buttons.Interactable = false;
        _sounds.PlayTutorialSfx(TutorialSfx.LuminaFireWoosh);
        _motion = new Sequence()
            .Append(_sheep.MoveYTo(_sheepUp - Depth, .15f))
            .Append(_fire.Play)
            .Insert(.3f, _white.FadeTo(1, .5f))
            .Interval(.2f);
        await _motion.Wait();
    }
}
