namespace Thornvale.Social.Library;

public sealed class LibraryPanelPresenter : PanelBase<LibraryPanel>
{
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;

    public override void Initialize()
    {
        _list.SetViews<LibraryRow, LibraryLine>(_row, (row, line) => row.Show(line));
        _list.LengthOf = line => ((LibraryLine)line).Level switch { LibraryLevel.CHAPTER => 106, _ => 92 };
    }

    protected override void BindModel()
    {
        _list.ScrollView!.NormalizedPosition = new(0, 1);
        Follow(Model, () => _list.SetContent(Model.Lines, line => line.Key));
    }
}
