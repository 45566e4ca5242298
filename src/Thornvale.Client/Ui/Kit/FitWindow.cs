namespace Thornvale.Client.Ui.Kit;

/// <summary>On a list that scrolls: the window around it is as high as what the list holds, and at most as high as its layout file says.</summary>
public sealed class FitWindow : Component, IUpdate
{
    RectTransform _window = null!;
    float _most;

    /// <summary>Room for what shows while the list is empty.</summary>
    public float Least { get; set; } = 100;

    protected override void Awake()
    {
        _window = Object.GetInParents<WindowFrame>()!.Rect;
        _most = _window.Size.Y;
    }

    public void Update(float dt)
    {
        var held = Object.Get<RecycledList>()?.ContentSize ?? Object.Get<ScrollView>()!.Content.Size;
        var height = Math.Min(_most, MathF.Round(_window.Size.Y - Rect.Size.Y + Math.Max(Least, held.Y)));
        if (height != _window.Size.Y) _window.SetSize(new(_window.Size.X, height));
    }
}
