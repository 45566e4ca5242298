namespace Thornvale.Client.Ui.Widgets;

/// <summary>Reveals the text of its object letter by letter. It begins anew whenever the object appears.</summary>
public sealed class TypewriterTextAnimation : Component
{
    [SceneField] float _lettersPerSecond = 40;
    Text _text = null!;
    Tween? _reveal;

    public event Action? OnComplete;

    public bool Completed => _text.VisibleCharacters >= _text.CharacterCount;

    protected override void Awake() => _text = Object.Get<Text>()!;
    protected override void OnEnable() => Restart();
    protected override void OnDisable() => _reveal?.Kill();

    public void Restart()
    {
        _reveal?.Kill();
        _text.VisibleCharacters = 0;
        _reveal = _text.RevealTo(_text.CharacterCount / _lettersPerSecond).Unscaled().OnComplete(Complete);
    }

    /// <summary>For a player who does not want to wait. The click that made it begin anew does not end it as well.</summary>
    public void Finish()
    {
        if (Completed || _text.VisibleCharacters == 0) return;
        _reveal?.Kill();
        Complete();
    }

    void Complete()
    {
        _text.VisibleCharacters = int.MaxValue;
        OnComplete?.Invoke();
    }
}
