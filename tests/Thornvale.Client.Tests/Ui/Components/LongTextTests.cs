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

    public void Dispose() => _game.Dispose();
}
