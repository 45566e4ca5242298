namespace Thornvale.Core.Shared;

/// <summary>Which word follows a number: texts name all of them, as in <c>{0|day|days}</c>. Polish and Russian have three, for 1, 2 and 5.</summary>
public static class Plural
{
    public static int FormsIn(string language) => language is "pl" or "ru" ? 3 : 2;

    /// <param name="words">With a stroke between them.</param>
    public static string Choose(string language, decimal number, string words)
    {
        var forms = words.Split('|');
        return forms[Math.Min(Form(language, Math.Abs(number)), forms.Length - 1)];
    }

    static int Form(string language, decimal number) => language switch
    {
        "fr" => number < 2 ? 0 : 1,
        "pl" or "ru" when number % 1 != 0 => 1,
        "pl" => number == 1 ? 0 : IsFew(number) ? 1 : 2,
        "ru" => number % 10 == 1 && number % 100 != 11 ? 0 : IsFew(number) ? 1 : 2,
        _ => number == 1 ? 0 : 1,
    };

    static bool IsFew(decimal number) => number % 10 is >= 2 and <= 4 && number % 100 is not (>= 12 and <= 14);
}
