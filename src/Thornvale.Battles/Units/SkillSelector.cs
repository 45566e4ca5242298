namespace Thornvale.Battles.Units;

/// <summary>The mark on a creature that can be chosen as the target of a skill.</summary>
public sealed class SkillSelector : Component
{
    [SceneField] Image _image = null!;
    Sequence? _loop;

    public void SetActive(bool active) => _image.Object.SetActive(active);

    public void Animate(bool active)
    {
        SetActive(active);
        _loop?.Kill();
        if (!active) return;
        _image.Rect.Scale = new(1);
        _loop = new Sequence().Append(_image.Rect.ScaleTo(.9f, .5f)).Loops(-1, LoopKind.Yoyo).For(this);
    }

    protected override void OnDestroy() => _loop?.Kill();
}
