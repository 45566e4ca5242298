using Thornvale.Arena.Lessons;
using Thornvale.Client.Services.Arena;
using Thornvale.Client.Services.Onboarding;
using State = Thornvale.Client.Contracts.Arena.PvpMainPanelTutorialState;

namespace Thornvale.Arena.Pvp;

/// <summary>After his first fight the player hears what else there is, and gets tickets for the next ones.</summary>
public sealed class PvpTabsLesson(ArenaLesson lesson, OnboardingService onboarding, PvpArena arena, ClaimPromoCodeMessage claim)
{
    IDisposable? _run;

    public void Begin(GenericTabBar tabs)
    {
        if (onboarding.IsCompleted(ContentType.PVP_INFO) && arena.Current is { CycleReward: null, SeasonReward: null })
            _run ??= lesson.Begin(ContentType.PVP_TABS, Steps(tabs));
    }

    /// <summary>The player leaves. The next visit goes on.</summary>
    public void Pause()
    {
        _run?.Dispose();
        _run = null;
    }

    IEnumerable<(State State, LessonStep Step)> Steps(GenericTabBar tabs)
    {
        yield return PointAt(State.DEFENSE, PvpTab.DEFENSE, "tutorial.dialogues.pvp_tabs_defense");
        yield return PointAt(State.HISTORY, PvpTab.HISTORY, "tutorial.dialogues.pvp_tabs_history");
        yield return PointAt(State.RANKING, PvpTab.RANKING, "tutorial.dialogues.pvp_tabs_ranking");
        yield return PointAt(State.LEAGUES, PvpTab.LEAGUES, "tutorial.dialogues.pvp_tabs_leagues");
        yield return (State.INFO, new() { Words = Say("tutorial.dialogues.pvp_tabs_info", "tutorial.button.onward") });
        claim.SendAsync(new() { Category = ClaimedPromotionList.CATEGORY_ONBOARDING, Name = ClaimedPromotionList.PROMO_PVP_TICKETS }).Forget();

        (State State, LessonStep Step) PointAt(State state, PvpTab tab, string words) => (state, new()
        {
            Words = Say(words),
            Light = on =>
            {
                if (on) tabs.HighlightButton((int)tab, pointArrow: true, pointHand: false, inputEnabled: false);
                else tabs.KillHighlight();
            },
        });
    }

    static SimpleDialogPanel Say(string words, string button = "tutorial.button.ok") =>
        new() { Message = words, ContinueButtonLabel = button, Position = SimpleDialogPanel.PositionType.MIDDLE };
}
