using System.Globalization;

namespace Thornvale.DevTools;

/// <summary>A row with a grid of its own, of which only what is in sight is built.</summary>
public sealed class StSectionPresenter : Component
{
    const float Header = 50;

    [SceneField] Text _name = null!, _count = null!;
    [SceneField] RecycledGrid _content = null!;
    [SceneField] Template _item = null!;

    protected override void Awake() => _content.SetViews<StItemPresenter, StItem>(_item, (view, item) => view.Setup(item));

    public void Refresh(StSection section)
    {
        (_name.Value, _count.Value) = (section.Name, section.Items.Count.ToString(CultureInfo.InvariantCulture));
        _content.SetContent(section.Items, item => item.Id);
    }

    public float QueryHeight(StSection section, float width) => _content.LengthOf(section.Items.Count, _content.ColumnsIn(width)) + Header;
}
