using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Components;

/// <summary>Stands over a list: its name, how much is in it, what it is sorted by, and its filters. What sorts it stands in it in a layout file.</summary>
public sealed class ListHeader : KitPiece
{
    [SceneField] LocalizableText _title = null!, _count = null!;
    [SceneField] FiltersButton _filter = null!;

    /// <summary>The keys of its texts.</summary>
    [TextKey] public string TitleIds { get; set { field = value; Refresh(); } } = "";
    [TextKey] public string CountIds { get; set { field = value; Refresh(); } } = "";
    public FiltersButton Filter => _filter;

    /// <param name="parameters">What the text says of the count.</param>
    public void SetCount(params IEnumerable<string> parameters) => _count.SetParameters(parameters);

    protected override void Show()
    {
        Show(_title, TitleIds);
        Show(_count, CountIds);
    }

    static void Show(LocalizableText text, string ids)
    {
        text.Object.SetActive(ids.Length > 0);
        text.IDS = ids;
    }
}
