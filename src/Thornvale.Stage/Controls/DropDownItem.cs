namespace Thornvale.Stage;

/// <summary>One option in the list of a <see cref="DropDown"/>.</summary>
public sealed class DropDownItem : Button
{
    [SceneField] Text _label = null!;
    /// <summary>Is shown behind the chosen option.</summary>
    [SceneField(Optional = true)] SceneObject? _mark = null;
    /// <summary>Is shown on an option that nobody can choose.</summary>
    [SceneField(Optional = true)] SceneObject? _lock = null;
    /// <summary>Is shown where something waits.</summary>
    [SceneField(Optional = true)] SceneObject? _notification = null;
    DropDown? _owner;
    int _index;

    internal void Show(DropDown owner, int index, string text, bool chosen, bool active, bool notified)
    {
        (_owner, _index) = (owner, index);
        _label.Value = text;
        Mark(chosen);
        _label.Grey = !active; // it still takes clicks, so that the owner can say why
        _lock?.SetActive(!active);
        _notification?.SetActive(notified);
    }

    internal void Mark(bool on) => _mark?.SetActive(on);

    protected override void OnClick()
    {
        base.OnClick();
        _owner?.Choose(_index);
    }
}
