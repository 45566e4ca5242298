namespace Thornvale.Social.Calendars;

/// <summary>Some days of a calendar, in the places that the layout file gives them.</summary>
public sealed class CalendarLayoutTemplate : Component
{
    [SceneField] List<DailyRewardSlotPresenter> _slots = null!;

    /// <summary>The layout file of each name; all others are rows of six.</summary>
    static readonly Dictionary<string, string> Files = new()
    {
        ["doll_house"] = "CalendarDollHouse",
        ["street"] = "CalendarStreet",
        ["one_row_one_big"] = "CalendarRowOneBig",
        ["one_row_two_middle"] = "CalendarRowTwoMiddle",
        ["one_row_three_small"] = "CalendarRowThreeSmall",
        ["one_row_four_small"] = "CalendarRowFourSmall",
        ["one_row_six_tiny_wider_spacing"] = "CalendarRowSixTinyWider",
        ["two_rows_two_small_one_middle"] = "CalendarRowsTwoSmallOneMiddle",
        ["two_rows_one_middle_two_small"] = "CalendarRowsOneMiddleTwoSmall",
    };

    public IReadOnlyList<DailyRewardSlotPresenter> Slots => _slots;

    public static string FileOf(string name) => Files.GetValueOrDefault(name, "CalendarRowSixTiny");
}
