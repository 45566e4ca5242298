namespace Thornvale.Stage.Tests;

public class MarkupTests
{
    [Theory]
    [InlineData("plain & simple", "plain & simple")]
    [InlineData("a <color=gold>golden <b>key</b></color> here", "a |golden |key| here")]
    [InlineData("<#ff0000>red</color>!", "red|!")]
    [InlineData("<size=46><sprite=\"icons\" name=\"star\"></size> 5", "\ufffc| 5")]
    [InlineData("one<br>two", "one\ntwo")]
    [InlineData("I <3 you, <unknown> and <color=nothing>x", "I <3 you, <unknown> and <color=nothing>x")]
    [InlineData("</color>closed</b>", "closed")]
    [InlineData("<b>open", "open")]
    public void Tags_become_spans_and_the_rest_stays(string source, string spans)
    {
        var markup = Markup.Parse(source);
        Assert.Equal(spans, string.Join('|', markup.Spans.Select(s => markup.Text.Substring(s.Start, s.Length))));
    }

    [Theory]
    [InlineData("<color=red>cheat</color>")]
    [InlineData("&lt;b>")]
    [InlineData("a < b && c")]
    public void What_players_write_can_be_shown_as_it_is(string written) => Assert.Equal(written, Markup.Parse($"<b>{Text.Escape(written)}</b>").Text);

    [Fact]
    public void Tags_carry_their_values()
    {
        var styles = Markup.Parse("<link=guard>a</link><size=150%>b</size><font=title>c</font><sprite name=\"star\">").Spans.Select(s => s.Style).ToArray();
        Assert.Equal(("guard", 30, FontRole.Title, "star"), (styles[0].Link, styles[1].SizeIn(20), styles[2].Font, styles[3].Picture));
    }
}
