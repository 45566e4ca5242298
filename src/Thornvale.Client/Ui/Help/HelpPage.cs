using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Thornvale.Client.Ui.Help;

public enum HelpBlockKind
{
    TITLE, HEADING, PARAGRAPH, ITEM, STEP, PICTURE, LINE,
    /// <summary>An item that begins with its only link.</summary>
    LINK,
    /// <summary>These and the following are parts of an event's page, which the game draws itself.</summary>
    PRIZES, QUESTS, STANDINGS, CONTRIBUTIONS,
}

/// <summary>A piece of a page that stands in lines of its own.</summary>
/// <param name="Text">With the tags of texts; the address of a picture; where quests can be done.</param>
/// <param name="Anchor">The name by which links lead here.</param>
/// <param name="Link">Where a click on it leads.</param>
public sealed record HelpBlock(HelpBlockKind Kind, string Text, string Anchor = "", string Link = "");

/// <summary>
/// A page in the small part of HTML that the help is written in: h1, h2, p, ul, ol, li, hr, b, i, a, br, and img for pictures of the game
/// (<c>src="bundle://star"</c>); pages of events also have prizes, quests, standings and contributions. It must be well-formed. Scripts, styles
/// and all else are passed over.
/// </summary>
public sealed partial record HelpPage(IReadOnlyList<HelpBlock> Blocks)
{
    static readonly XmlReaderSettings Settings = new() { DtdProcessing = DtdProcessing.Ignore, XmlResolver = null };

    /// <returns>Nothing for a page that can't be read.</returns>
    public static HelpPage? Parse(string html)
    {
        try
        {
            using var reader = XmlReader.Create(new StringReader(html), Settings);
            var blocks = new List<HelpBlock>();
            Add(blocks, XElement.Load(reader), "");
            return new(blocks);
        }
        catch (XmlException) { return null; }
    }

    static void Add(List<HelpBlock> blocks, XElement element, string anchor)
    {
        anchor = (string?)element.Attribute("id") ?? anchor;
        switch (element.Name.LocalName)
        {
            case "head" or "script" or "style": break;
            case "h1": blocks.Add(new(HelpBlockKind.TITLE, Inline(element), anchor)); break;
            case "h2" or "h3" or "h4": blocks.Add(new(HelpBlockKind.HEADING, Inline(element), anchor)); break;
            case "p": blocks.Add(new(HelpBlockKind.PARAGRAPH, Inline(element), anchor)); break;
            case "li" when element.FirstNode is XElement { Name.LocalName: "a" } link && link.Attribute("href") is { } target && element.Elements("a").Count() == 1:
                blocks.Add(new(HelpBlockKind.LINK, $"<b>{Inline(link.Nodes())}</b>{Inline(link.NodesAfterSelf())}", anchor, target.Value));
                break;
            case "li":
                blocks.Add(element.Parent?.Name.LocalName == "ol"
                    ? new(HelpBlockKind.STEP, $"{element.ElementsBeforeSelf().Count() + 1}. {Inline(element)}", anchor)
                    : new(HelpBlockKind.ITEM, Inline(element), anchor));
                break;
            case "img": blocks.Add(new(HelpBlockKind.PICTURE, (string?)element.Attribute("src") ?? "", anchor)); break;
            case "hr": blocks.Add(new(HelpBlockKind.LINE, "", anchor)); break;
            case "prizes": blocks.Add(new(HelpBlockKind.PRIZES, "", anchor)); break;
            case "quests": blocks.Add(new(HelpBlockKind.QUESTS, (string?)element.Attribute("href") ?? "", anchor)); break;
            case "standings": blocks.Add(new(HelpBlockKind.STANDINGS, "", anchor)); break;
            case "contributions": blocks.Add(new(HelpBlockKind.CONTRIBUTIONS, "", anchor)); break;
            default:
                foreach (var child in element.Elements())
                {
                    Add(blocks, child, anchor);
                    anchor = ""; // it names the first block
                }
                break;
        }
    }

    static string Inline(XElement element) => Inline(element.Nodes()).Trim();
    static string Inline(IEnumerable<XNode> nodes) => string.Concat(nodes.Select(Inline));

    static string Inline(XNode node) => node switch
    {
        XText text => Stage.Text.Escape(Spaces().Replace(text.Value, " ")),
        XElement { Name.LocalName: "script" or "style" } => "",
        XElement { Name.LocalName: "br" } => "<br>",
        XElement { Name.LocalName: "b" or "strong" } bold => $"<b>{Inline(bold)}</b>",
        XElement { Name.LocalName: "i" or "em" } slanted => $"<i>{Inline(slanted)}</i>",
        XElement { Name.LocalName: "a" } link when (string?)link.Attribute("href") is { } target && !target.Contains('>') =>
            $"<link={target}><color=Link><u>{Inline(link)}</u></color></link>",
        XElement { Name.LocalName: "img" } picture when ((string?)picture.Attribute("src"))?.StartsWith(GamePicture, StringComparison.Ordinal) == true =>
            $"<sprite name=\"{((string)picture.Attribute("src")!)[GamePicture.Length..]}\">",
        XElement other => Inline(other),
        _ => "",
    };

    /// <summary>What addresses of the game's own pictures begin with.</summary>
    const string GamePicture = "bundle://";

    /// <summary>Those that keep words together stay.</summary>
    [GeneratedRegex(@"[ \t\r\n]+")]
    private static partial Regex Spaces();
}
