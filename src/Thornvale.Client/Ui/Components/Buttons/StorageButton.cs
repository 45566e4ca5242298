using System.Globalization;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Components;

/// <summary>Says from which storage the heroes beside it come. Only the selected one shows its number.</summary>
public sealed class StorageButton : KitPiece, IClickable
{
    [SceneField] Image _background = null!, _icon = null!;
    [SceneField] Text _label = null!;
    [SceneField] Sprite _defaultBg = null!, _selectedBg = null!;

    public int Index { get; set { field = value; Refresh(); } }
    public bool Selected { get; set { field = value; Refresh(); } }

    public void Setup(int index) => Index = index;

    /// <summary>Whoever has no storage needs no button.</summary>
    public void Setup(StorageChoice storage)
    {
        Object.SetActive(storage.HasStorages);
        (Index, Selected) = (storage.Index, storage.UseStorage);
    }

    protected override void Show()
    {
        _background.Sprite = Selected ? _selectedBg : _defaultBg;
        _label.Value = Selected ? Index.ToString(CultureInfo.InvariantCulture) : "-";
        _label.Color = Selected ? Palette.TextOnGold : Palette.TextSoft;
        _label.Outline = !Selected;
        _icon.Color = Selected ? Palette.White : Palette.TextSoft;
    }
}
