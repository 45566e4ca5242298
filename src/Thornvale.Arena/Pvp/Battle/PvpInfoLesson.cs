using Thornvale.Arena.Lessons;
using Thornvale.Client.Services.Onboarding;
using State = Thornvale.Client.Contracts.Arena.PvpBattleTabTutorialState;

namespace Thornvale.Arena.Pvp;

/// <summary>Leads a new player to his first opponent. Whoever leaves the opponents knows enough.</summary>
public sealed class PvpInfoLesson(ArenaLesson lesson, OnboardingService onboarding, CurrencyPanel2 currencies, BottomBar bottomBar)
{
    IDisposable? _run;

    /// <summary>The part of the screen that it speaks of now.</summary>
    public event Action<State>? OnTutorialStateChange;

    public void Begin() => _run ??= lesson.Begin(ContentType.PVP_INFO, Steps());

    public void End()
    {
        if (_run == null) return;
        _run.Dispose();
        _run = null;
        if (!onboarding.IsCompleted(ContentType.PVP_INFO)) onboarding.ContentTutorialShown(ContentType.PVP_INFO, OnBoardProgress.COMPLETE).Forget();
    }

    IEnumerable<(State State, LessonStep Step)> Steps()
    {
        yield return (State.INTRO, new()
        {
            Words = new DialogPanel
            {
                Narrator = DialogPanel.NarratorType.WANDA, Message = "tutorial.dialogues.pvp_info_intro", ContinueButtonLabel = "tutorial.button.begin", Offset = 400,
            },
        });
        yield return PointAt(State.RANK, "tutorial.dialogues.pvp_info_rank");
        yield return PointAt(State.POINTS, "tutorial.dialogues.pvp_info_points");
        yield return PointAt(State.POINTS_INCREASE, "tutorial.dialogues.pvp_info_points_increase");
        yield return (State.CURRENCY, new()
        {
            Words = new()
            {
                Message = "tutorial.dialogues.pvp_info_currency", ContinueButtonLabel = "tutorial.button.ok", Position = SimpleDialogPanel.PositionType.MIDDLE,
            },
            Light = on => currencies.HighlightSingleCurrency(on, CurrencyType.PVP_TICKET, arrowPointed: on),
        });
        var (state, fight) = PointAt(State.FIGHT, "tutorial.dialogues.pvp_info_fight", button: "");
        yield return (state, fight with { Until = LessonStep.PlayerLeaves, CanGoBack = true, Light = fight.Light + bottomBar.LightBack });
    }

    (State State, LessonStep Step) PointAt(State state, string words, string button = "tutorial.button.ok") => (state, new()
    {
        Words = new() { Message = words, ContinueButtonLabel = button, Offset = 260 }, Light = on => OnTutorialStateChange?.Invoke(on ? state : State.NONE),
    });
}
