using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Gallery;

/// <summary>A row with a list of its own, which scrolls sideways.</summary>
public sealed class ListsGalleryRow : Component
{
    [SceneField] Text _title = null!;
    [SceneField] RecycledGrid _items = null!;
    [SceneField] Template _item = null!;
    [Inject] LocalizationManager _texts = null!;
    Sprite[] _pictures = [];

    protected override void Awake() => _items.SetViews<Medal, int>(_item, (medal, number) => medal.Portrait = _pictures[number % _pictures.Length]);

    public void Setup(int number, Sprite[] pictures)
    {
        _pictures = pictures;
        _title.Value = _texts.GetText("team.tab", number);
        _items.SetContent([.. Enumerable.Range(number, 40)], item => item);
    }
}
