namespace Thornvale.Stage;

/// <summary>Makes the links of the text on the same object clickable: &lt;link=name&gt;words&lt;/link&gt;.</summary>
public sealed class TextLinks : Component, IPointerClick
{
    /// <summary>Tells the link's name.</summary>
    public event Action<string>? Clicked;

    protected override void Awake()
    {
        if (Object.Get<Text>() is { } text) text.Raycast = true;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (Object.Get<Text>()?.LinkAt(Rect.ToLocal(e.Position)) is { } link) Clicked?.Invoke(link);
    }
}
