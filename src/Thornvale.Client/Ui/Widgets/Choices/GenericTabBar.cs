using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A row of tabs. A click only asks its owner, who selects the tab when he has opened it.</summary>
public sealed class GenericTabBar(Action<int>? onRequestTab, params IEnumerable<string> labels) : IChanges
{
    public sealed class Button
    {
        /// <summary>The key of its words.</summary>
        public string Label { get; set; } = "";
        /// <summary>The name of its picture, if it has one.</summary>
        public string Icon { get; set; } = "";
        public bool Selected { get; internal set; }
        public bool Enabled { get; set; } = true;
        public bool Visible { get; set; } = true;
        public bool Notification { get; set; }
    }

    /// <summary>Tell of changes with <see cref="NotifyChanges"/>.</summary>
    public IReadOnlyList<Button> Buttons { get; } = [.. labels.Select((label, index) => new Button { Label = label, Selected = index == 0 })];
    public int CurrentTab { get; private set; }

    /// <summary>What a lesson lifts, and what its arrow and its hand point at; -1 for none.</summary>
    public int HighlightedButton { get; private set; } = -1;
    public int PointedArrow { get; private set; } = -1;
    public int PointedHand { get; private set; } = -1;
    public bool HighlightedButtonInputEnabled { get; private set; }

    public event Action? OnChange;

    public void ButtonClicked(int index) => onRequestTab?.Invoke(index);

    public void SelectTab(int index)
    {
        CurrentTab = index;
        foreach (var (i, button) in Buttons.Index()) button.Selected = i == index;
        NotifyChanges();
    }

    public void SetNotification(int buttonIndex, bool isNotification)
    {
        if (buttonIndex < 0 || buttonIndex >= Buttons.Count) return;
        Buttons[buttonIndex].Notification = isNotification;
        NotifyChanges();
    }

    public void HighlightButton(int buttonIndex, bool pointArrow, bool pointHand, bool inputEnabled)
    {
        (HighlightedButton, HighlightedButtonInputEnabled) = (buttonIndex, inputEnabled);
        (PointedArrow, PointedHand) = (pointArrow ? buttonIndex : -1, pointHand ? buttonIndex : -1);
        NotifyChanges();
    }

    public void KillHighlight() => HighlightButton(-1, false, false, false);
    public void NotifyChanges() => OnChange?.Invoke();
}
