namespace Thornvale.Client.Ui.Components;

/// <summary>Says on a button that it costs nothing for now, and how often.</summary>
public sealed class FreeUseBadge : Component
{
    [SceneField] LocalizableText _descriptionIds = null!;

    /// <param name="parameters">The numbers in the text; without them it keeps those it had.</param>
    public void Refresh(bool state, string[]? parameters = null)
    {
        Object.SetActive(state);
        if (parameters != null) _descriptionIds.SetParameters(parameters);
    }
}
