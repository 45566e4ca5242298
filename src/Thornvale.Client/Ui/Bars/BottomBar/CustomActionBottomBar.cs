using Thornvale.Client.Analytics;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Ui.Bars;

/// <summary>A bar with the way back and buttons of the screen's own, if it has any.</summary>
/// <param name="source">The screen on which it is shown, for the statistics.</param>
public sealed class CustomActionBottomBar(string source, ApplicationNavigation applicationNavigation, AnalyticsManager analytics,
    params CustomButton[] actionButtons) : IChanges
{
    public IReadOnlyList<CustomButton> ActionButtons => actionButtons;
    public bool BackButtonVisible { get; set { field = value; NotifyChanges(); } } = true;
    public bool EnableBackground { get; set { field = value; NotifyChanges(); } } = true;

    /// <summary>When the player goes back by this bar, and before he does.</summary>
    public Action? Leaving { get; init; }

    /// <summary>What a lesson lifts and points at.</summary>
    public CustomButton? HighlightedButton { get; private set; }
    public bool BackButtonHighlighted { get; private set; }

    public event Action? OnChange;

    /// <summary>The configuration of a button has changed.</summary>
    public void NotifyChanges() => OnChange?.Invoke();

    public void HighlightButton(int index) => Highlight(actionButtons.ElementAtOrDefault(index), false);
    public void HighlightBackButton() => Highlight(null, true);
    public void CleanHighlight() => Highlight(null, false);

    public void BackClicked()
    {
        if (!BackButtonVisible) return;
        analytics.Send(analytics.GamePreparationEvents.LobbyClickEvent(GamePreparationEvents.LobbyClick.Back, source));
        Leaving?.Invoke();
        applicationNavigation.GoBack();
    }

    void Highlight(CustomButton? button, bool back)
    {
        (HighlightedButton, BackButtonHighlighted) = (button, back);
        NotifyChanges();
    }
}

/// <param name="OnDisabled">A click while the button is switched off, to say why.</param>
public sealed record CustomButton(Func<Task> OnExecute, ButtonConfig Config, Action? OnDisabled = null)
{
    /// <summary>The numbers on the badge that says how often it costs nothing; null hides the badge.</summary>
    public string[]? FreeUses { get; set; }
}
