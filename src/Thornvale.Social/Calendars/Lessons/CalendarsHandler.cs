using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Social.Calendars.Lessons;

/// <summary>Whoever has been sent here by a lesson is shown today's gifts, and then the way out. In between he may look at whatever he likes.</summary>
public sealed class CalendarsHandler(LessonRunner runner) : LessonHandler<CalendarsPanel>(runner)
{
    protected override IEnumerable<LessonStep> Steps(IOnboarding lesson, CalendarsPanel calendars)
    {
        for (;;)
        {
            var gift = calendars.GiftWaits;
            yield return new(gift ? "CalendarShow" : "CalendarNext") { Dark = null, Light = on => Highlight(on, gift),
                Until = Changes(() => calendars.IsBusy || calendars.GiftWaits != gift) };
            if (calendars.IsBusy) yield return new("CalendarClaim") { Dark = null, Until = Changes(() => !calendars.IsBusy) };
        }

        Action<Action?> Changes(Func<bool> happened) => LessonStep.Hears(changed => calendars.OnChange += changed, changed => calendars.OnChange -= changed, happened);

        void Highlight(bool on, bool gift)
        {
            if (!on) calendars.BottomBar.CleanHighlight();
            else if (gift) calendars.BottomBar.HighlightButton(0);
            else calendars.BottomBar.HighlightBackButton();
        }
    }
}
