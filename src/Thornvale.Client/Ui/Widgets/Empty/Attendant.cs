using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Somebody behind a counter, who fills the room that a short list leaves, and has a few words to say. What he minds lies on the counter.</summary>
public sealed class Attendant : KitPiece, IUpdate
{
    [SceneField] SceneObject _content = null!;
    [SceneField] Figure _figure = null!;
    [SceneField] LocalizableText _words = null!;

    public FigureData? Who { get; set { field = value; Refresh(); } }
    [TextKey] public string WordsIds { get; set { field = value; Refresh(); } } = "";

    /// <summary>How much room is left. He comes when it is enough for him.</summary>
    public Func<float>? Room { get; set; }

    protected override void Show() => (_figure.Data, _words.IDS) = (Who, WordsIds);

    public void Update(float dt) => _content.SetActive(Room == null || Room() >= Rect.Size.Y);
}
