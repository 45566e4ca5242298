using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Tests.Ui.Components;

public sealed class LongTextTests : IDisposable
{
    readonly RunningGame _game = new();

    [Fact]
    public void A_title_stays_on_its_window()
    {
        var window = _game.Show<WindowFrame>();
        window.Title = "Wiederherstellungsmöglichkeiten aller Heldinnen und Helden";
        window.Object.LayoutNow();
        Assert.InRange(window.Object.GetInChildren<TitleRibbon>()!.Rect.Size.X, 500, window.Rect.Size.X);
    }

    [Fact]
    public void A_price_in_a_narrow_button_keeps_all_its_digits()
    {
        var button = _game.Show<ActionButton>();
        button.Rect.SetSize(new(170, 96));
        button.SetIconWithValue(1_250_000, "gold");
        button.Object.LayoutNow();
        var price = button.Object.GetAllInChildren<Text>().Single(text => text.Object.Active);
        Assert.InRange(price.PreferredSize().X * price.FittedSize / price.FontSize, 1, price.Rect.Size.X + 1);
    }

    [Fact]
    public void A_line_that_may_not_shrink_slides_to_its_end_and_back()
    {
        var line = _game.Show<TextAutoScroll>();
        line.Text.Value = "Wiederherstellungsmöglichkeiten aller Heldinnen";
        var over = line.Text.PreferredSize().X - line.Rect.Size.X;
        Assert.True(over > 100);
        _game.Run(1.5 + over / 20);
        Assert.Equal(-over, line.Text.Rect.AnchoredPosition.X, 1f);
        _game.Run(3);
        Assert.InRange(line.Text.Rect.AnchoredPosition.X, -over + 10, -10);

        line.Text.Value = "Nyx";
        _game.Run(.1);
        Assert.Equal(0, line.Text.Rect.AnchoredPosition.X);
    }

    public void Dispose() => _game.Dispose();
}
