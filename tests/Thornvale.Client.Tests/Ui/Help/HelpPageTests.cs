using static Thornvale.Client.Ui.Help.HelpBlockKind;

namespace Thornvale.Client.Tests.Ui.Help;

public class HelpPageTests
{
    [Fact]
    public void A_page_becomes_blocks_of_text()
    {
        var page = HelpPage.Parse("""
            <!DOCTYPE html>
            <html><head><title>Gems</title><script>alert(1)</script></head><body>
            <h1 id="top">Gems</h1>
            <p>Swap <b>two</b>,
               see <a href="mana.html#full">mana</a>. 1 &lt; 2</p>
            <ol><li>First</li><li>Then</li></ol>
            <ul><li><img src="bundle://red"/> red</li></ul>
            </body></html>
            """);
        Assert.Equal(
        [
            new(TITLE, "Gems", "top"),
            new(PARAGRAPH, $"Swap <b>two</b>, see <link=mana.html#full><color=Link><u>mana</u></color></link>. {Text.Escape("1 < 2")}"),
            new(STEP, "1. First"), new(STEP, "2. Then"),
            new(ITEM, "<sprite name=\"red\"> red"),
        ], page!.Blocks);
        Assert.Null(HelpPage.Parse("<p>a page that breaks <b>off</p>"));
    }
}
