using Thornvale.Stage;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Adds a long press to the button of its object. The release after it is no click.</summary>
public sealed class LongpressButton : Component, IPointerDown, IPointerUp
{
    [SceneField] float _longTapTime = .5f, _continousPressStepTime = .2f;
    Button? _button;
    CancellationTokenSource? _press;

    public event Action? OnClick;
    /// <summary>Again and again while the pointer stays down.</summary>
    public event Action? ContinuousOnClick;
    public bool RecognizeContinuousPress { get; set; }

    protected override void Awake() => _button = Object.Get<Button>();
    protected override void OnDisable() => Release();

    public void OnPointerDown(PointerEvent e)
    {
        if (_press != null || _button is { Interactable: false }) return;
        _press = new();
        Press(_press.Token).Forget();
    }

    public void OnPointerUp(PointerEvent e) => Release();

    async Task Press(CancellationToken released)
    {
        try
        {
            await Game.Loop.Delay(_longTapTime, released);
            if (_button != null) _button.Interactable = false;
            OnClick?.Invoke();
            while (RecognizeContinuousPress)
            {
                await Game.Loop.Delay(_continousPressStepTime, released);
                ContinuousOnClick?.Invoke();
            }
        }
        catch (OperationCanceledException) { }
    }

    void Release()
    {
        if (_press == null) return;
        _press.Cancel();
        _press = null;
        // The click of this release comes after it.
        if (_button is { Interactable: false } button) Game.Loop.Post(() => button.Interactable = true);
    }
}
