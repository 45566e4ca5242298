using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Stands over a list in which several prizes wait, and takes them all with one click. The list makes room for it.</summary>
public sealed class ClaimAllBar : KitPiece, IClickable
{
    [SceneField] LocalizableText _note = null!;
    [SceneField] ActionButton _button = null!;
    [Inject] LocalizationManager _texts = null!;
    /// <summary>Since the player has come here.</summary>
    bool _severalWaited;

    /// <summary>The key of the words that say how many wait.</summary>
    [TextKey] public string NoteIds { get; set { field = value; Refresh(); } } = "prize.several_wait";
    [TextKey] public string LabelIds { get; set { field = value; Refresh(); } } = "prize.take_all";

    Button IClickable.Button => ((IClickable)_button).Button;

    /// <param name="waiting">One alone has its own button. As the last of several it moves nothing below the pointer.</param>
    /// <param name="list">Reaches up to where the bar begins.</param>
    public void Show(int waiting, RectTransform list)
    {
        var isNeeded = waiting > (_severalWaited ? 0 : 1);
        if (isNeeded != Object.ActiveSelf) list.OffsetMax -= new System.Numerics.Vector2(0, isNeeded ? Rect.Size.Y : -Rect.Size.Y);
        Object.SetActive(isNeeded);
        _severalWaited = isNeeded;
        _note.SetParameters([_texts.FormatAsRawNumber(waiting)]);
    }

    protected override void OnDisable() => _severalWaited = false;

    protected override void Show() => (_note.IDS, _button.LabelIds) = (NoteIds, LabelIds);
}
