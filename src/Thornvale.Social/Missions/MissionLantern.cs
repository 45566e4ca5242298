using System.Numerics;

namespace Thornvale.Social.Missions;

public sealed class MissionLantern : Component
{
    [SceneField] Image _lantern = null!, _glow = null!;
    [SceneField] Sprite _on = null!, _off = null!;
    bool _burns;

    /// <param name="time">0 for one that has burnt before anybody looked.</param>
    public void Burn(bool burns, float time)
    {
        (_lantern.Sprite, var isNew) = (burns ? _on : _off, burns && !_burns);
        _burns = burns;
        _glow.Object.SetActive(burns);
        if (isNew && time > 0) _lantern.Rect.ScaleTo(1, time).From(new Vector2(.5f)).Ease(Eases.OutBack);
    }
}
