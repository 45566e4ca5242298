using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A value that can be marked. Its owner says whether it is.</summary>
public sealed class FilterButton : KitPiece, IClickable
{
    [SceneField] Image _ground = null!;
    [SceneField] ImageFromBundle2 _picture = null!;
    [SceneField] Text _label = null!;
    [SceneField] SceneObject _frame = null!, _mark = null!;
    [SceneField] Sprite _plain = null!, _marked = null!;

    public FilterLook Look { get; set { field = value; Refresh(); } } = new("");
    public bool Selected { get; set { field = value; Refresh(); } }

    protected override void Show()
    {
        _ground.Sprite = Selected ? _marked : _plain;
        _frame.SetActive(Look.Picture.Length > 0);
        _picture.Setup(Look.Picture);
        _label.SetText(Look.Label, Look.LabelIds);
        _label.Color = Selected ? Palette.TextGold : Palette.Text;
        _mark.SetActive(Selected);
    }
}
