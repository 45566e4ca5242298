using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Components;

/// <summary>Opens the filters of a list. It has a mark while any of them is active.</summary>
public sealed class FiltersButton : KitPiece, IClickable
{
    [SceneField] ActionButton _view = null!;
    [SceneField] SceneObject _mark = null!;

    public bool On { get; set { field = value; Refresh(); } }
    Button IClickable.Button => ((IClickable)_view).Button;

    protected override void Show() => _mark.SetActive(On);
}
