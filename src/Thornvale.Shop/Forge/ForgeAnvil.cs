namespace Thornvale.Shop;

/// <summary>What is ready lies on the anvil. When it is made, the hammer falls, the seams vanish, and it hops off.</summary>
public sealed class ForgeAnvil : Component
{
    [SceneField] SceneObject _thing = null!;
    [SceneField] ItemIcon _icon = null!;
    [SceneField] Image _seams = null!;
    [SceneField] Figure _smith = null!;
    [SceneField] ParticleEmitter _sparks = null!;
    ForgeItem? _next;
    bool _isForging;

    /// <param name="item">Nothing leaves the anvil empty.</param>
    public void Show(ForgeItem? item)
    {
        _next = item;
        if (_isForging) return; // it comes when the smith has finished
        _thing.SetActive(item != null);
        if (item != null) _icon.Setup(item.Look);
    }

    public void Forge(ForgeItem item)
    {
        _thing.Rect.KillTweens(complete: true);
        _thing.SetActive(true);
        _icon.Setup(item.Look);
        _isForging = true;
        _smith.Play("attack");
        _smith.Queue("idle", loop: true);
        var place = _thing.Rect.AnchoredPosition;
        new Sequence().Interval(.3f).Append(_sparks.Play).Append(_seams.FadeTo(0, .4f))
            .Append(_thing.Rect.JumpTo(place + new System.Numerics.Vector2(-700, -200), 240, 1, .5f)).For(_thing.Rect).OnEnd(() =>
            {
                (_thing.Rect.AnchoredPosition, _seams.Alpha, _isForging) = (place, 1, false);
                Show(_next);
            });
    }
}
