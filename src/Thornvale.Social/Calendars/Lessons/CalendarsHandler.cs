using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Social.Calendars.Lessons;

/// <summary>Whoever has been sent here by a lesson is shown today's gifts, and then the way out. In between he may look at whatever he likes.</summary>
public sealed class CalendarsHandler(LessonRunner runner) : LessonHandler<CalendarsPanel>(runner)
{
    protected override IEnumerable<LessonStep> Steps(IOnboarding lesson, CalendarsPanel calendars)
    {
        for (var isFirst = true; ; isFirst = false)
        {
            var gift = calendars.GiftWaits;
            yield return new(isFirst ? "CalendarShow" : gift ? "CalendarNext" : "")
            {
                Dark = null, Light = on => Highlight(on, gift), Until = Changes(() => calendars.IsBusy || calendars.GiftWaits != gift),
            };
            if (!calendars.IsBusy) continue;
            yield return new(NameOfClaim(calendars.ActiveCalendarPanel)) { Dark = null, Until = Changes(() => !calendars.IsBusy) };
            yield return new("CalendarAnimationFinished") { Dark = null, Do = () => Task.CompletedTask };
        }

        static string NameOfClaim(ICalendarPanel calendar) => calendar.CalendarType switch
        {
            CalendarType.WEEKLY => "CalendarWeekly_Claim",
            CalendarType.MONTHLY => "CalendarMonthly_Claim",
            _ => "CalendarClaim",
        };

        Action<Action?> Changes(Func<bool> happened) =>
            LessonStep.Hears(changed => calendars.OnChange += changed, changed => calendars.OnChange -= changed, happened);

        void Highlight(bool on, bool gift)
        {
            if (!on) calendars.BottomBar.CleanHighlight();
            else if (gift) calendars.BottomBar.HighlightButton(0);
            else calendars.BottomBar.HighlightBackButton();
        }
    }
}
