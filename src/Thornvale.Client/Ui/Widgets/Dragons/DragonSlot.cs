using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>One of the dragons from which the player can choose.</summary>
/// <param name="selected">It is the chosen one.</param>
/// <param name="showDetailsAction">A long press.</param>
/// <param name="selectAction">Gets the kind of dragon.</param>
public sealed class DragonSlot(DragonData dragonData, bool selected, Action<DragonData>? showDetailsAction = null, Action<string>? selectAction = null) : IChanges
{
    public DragonData DragonData => dragonData;
    public bool Selected => selected;
    /// <summary>A lesson points at it.</summary>
    public bool IsHighlighted { get; private set; }

    public event Action? OnChange;

    public void SelectAction() => selectAction?.Invoke(dragonData.DragonConfigId ?? "");

    /// <summary>Not while a lesson wants it to be chosen.</summary>
    public void ShowDetailsAction()
    {
        if (!IsHighlighted) showDetailsAction?.Invoke(dragonData);
    }

    public void SetHighlight(bool isHighlighted)
    {
        IsHighlighted = isHighlighted;
        OnChange?.Invoke();
    }
}
