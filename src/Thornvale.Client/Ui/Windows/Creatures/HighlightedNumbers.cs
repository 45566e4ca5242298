using System.Text.RegularExpressions;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Lets the numbers of a sentence stand out, since players look for them first.</summary>
public static partial class HighlightedNumbers
{
    public static string In(string sentence) => Number().Replace(sentence, "<color=TextGold>$0</color>");

    /// <summary>Not those in a tag, such as a colour.</summary>
    [GeneratedRegex(@"(?<![\w#.])\d[\d.,]*\d*\s?%?(?![^<]*>)(?<=[\d%])")]
    private static partial Regex Number();
}
