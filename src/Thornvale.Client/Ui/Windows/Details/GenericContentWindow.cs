using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Shows one thing, with up to two buttons below it: a <see cref="DetailCard"/>, or any model that has a presenter.</summary>
public class GenericContentWindow(WindowStack windowStack) : ConfirmWindow2(windowStack)
{
    /// <summary>Another one is shown with the next second, if there is something that changes with the time.</summary>
    public required object Content { get; set; }
    /// <summary>Tells how to go on, for those who see such a window the first time.</summary>
    public bool HintCloseButton { get; init; }
    /// <summary>A line that changes each second, such as the time until something is free.</summary>
    public Func<string>? Timer { get; init; }
    /// <summary>Whether the price on the second button doesn't count now; asked each second.</summary>
    public Func<bool>? IsFree { get; init; }
    /// <summary>The second button offers one of its goods, and is switched off when they change.</summary>
    public IComponentRefresher? Refresher { get; init; }
    /// <summary>A box to tick, by the key of its words.</summary>
    public string CheckLabel { get; init; } = "";
    public bool Checked { get; set; }
}
