namespace Thornvale.Maps.HexMaps;

public sealed partial class HexMapPanel
{
    /// <summary>The place that a lesson points at; empty for none.</summary>
    public string HexToHighlight { get; private set; } = "";

    /// <summary>A lesson leads over the map: it can't be scrolled.</summary>
    public bool InTutorial { get; private set; }

    public void HighlightHex(string hexName) => Highlight(hexName, inTutorial: true, engageButton: false);
    public void HighlightEngageButton() => Highlight("", inTutorial: true, engageButton: true);
    public void HighlightNone(bool activeOnboarding) => Highlight("", activeOnboarding, engageButton: false);

    void Highlight(string hexName, bool inTutorial, bool engageButton)
    {
        (HexToHighlight, InTutorial, _battle.HighlightEngageButton) = (hexName, inTutorial, engageButton);
        OnChange?.Invoke();
    }

    /// <summary>A lesson needs the place where the details would be.</summary>
    public void SuppressContentPanel(bool suppressed)
    {
        _isSuppressed = suppressed;
        if (suppressed) Details = null;
        if (HexMapState != null) ValidateModel();
    }
}
