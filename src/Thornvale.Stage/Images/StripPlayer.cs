namespace Thornvale.Stage;

/// <summary>Shows the frames of a strip, one after the other, in the image beside it. Played once, it hides the image at its end.</summary>
public sealed class StripPlayer : Component, IUpdate
{
    [SceneField] Image _image = null!;
    double _time = -1; // a loop goes on counting, for days

    public Strip? Strip { get; set { if (field != value) { field = value; DecodeAhead(); } } }
    public float FramesPerSecond { get; set; } = 20;
    public bool Loop { get; set; }
    /// <summary>Starts by itself whenever its object is switched on.</summary>
    public bool PlayOnEnable { get; set; } = true;
    public bool Playing => _time >= 0;

    /// <summary>It has shown its last frame.</summary>
    public event Action? Ended;

    protected override void OnEnable()
    {
        DecodeAhead();
        if (PlayOnEnable) Play();
    }

    protected override void OnDisable() => _time = -1;

    void DecodeAhead()
    {
        if (Strip != null && ActiveAndEnabled && !Game.Figures.Immediate) Sprite.DecodeAhead(Strip.Frames).Forget();
    }

    public void Play(Strip? strip = null)
    {
        Strip = strip ?? Strip;
        if (Strip == null) return;
        _time = 0;
        _image.Enabled = true;
        _image.Sprite = Strip.Frames[0];
    }

    public void Stop()
    {
        _time = -1;
        _image.Enabled = false;
    }

    public void Update(float dt)
    {
        if (!Playing || Strip == null) return;
        _time += dt;
        int frame = (int)(_time * FramesPerSecond);
        if (frame < Strip.Frames.Count || Loop)
        {
            _image.Sprite = Strip.Frames[frame % Strip.Frames.Count];
            return;
        }
        Stop();
        Ended?.Invoke();
    }
}
