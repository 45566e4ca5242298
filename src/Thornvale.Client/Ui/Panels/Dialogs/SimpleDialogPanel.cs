namespace Thornvale.Client.Ui.Panels;

/// <summary>Words that a lesson says to the player, over a dimmed screen.</summary>
public class SimpleDialogPanel
{
    public enum PositionType { TOP, MIDDLE, BOTTOM, CUSTOM }

    /// <summary>Where the dimming lies when something is to stand out before it.</summary>
    /// <param name="Layer">A sorting layer.</param>
    /// <param name="RaycastTarget">Whether it keeps clicks from what lies below.</param>
    public sealed record BackgroundOptions(string Layer, int Order, bool RaycastTarget);

    /// <summary>Text keys. Not every dialog has a header or a button.</summary>
    public string Header { get; set; } = "";
    public string Message { get; set; } = "";
    public string ContinueButtonLabel { get; set; } = "";
    public PositionType Position { get; set; } = PositionType.BOTTOM;
    /// <summary>Upwards.</summary>
    public float Offset { get; set; }
    /// <summary>What a click anywhere does when the words are out, or one on the button.</summary>
    public Action? DefaultCloseAction { get; set; }
    public BackgroundOptions? Background { get; set; }
    /// <summary>From 0 to 1.</summary>
    public float BackgroundDim { get; set; } = .5f;
}

/// <summary>The same from somebody whom the player sees.</summary>
public sealed class DialogPanel : SimpleDialogPanel
{
    public enum NarratorType
    {
        UNDEFINED, DEFAULT,
        /// <summary>The hero with whom the player began.</summary>
        SELECTED_HERO,
        WANDA, WALTER, AYA, ALEUS, KANI, MAGE, ELF, DWARF,
    }

    public NarratorType Narrator { get; set; }
    /// <summary>Whoever speaks stands at the right: what he speaks of would hide him at the left.</summary>
    public bool AtRight { get; set; }
}

/// <summary>No words: keeps the player's hands off while a lesson prepares something.</summary>
/// <param name="BackgroundDim">From 0 to 1.</param>
public sealed record EmptyPanel(float BackgroundDim);
