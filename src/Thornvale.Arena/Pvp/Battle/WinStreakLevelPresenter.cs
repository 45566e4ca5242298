namespace Thornvale.Arena.Pvp;

public sealed class WinStreakLevelPresenter : Component
{
    [SceneField] Image _ground = null!, _fire = null!;
    [SceneField] Text _info = null!;

    /// <param name="isReached">Its fire burns.</param>
    public void Setup(string info, bool isReached, bool isCurrent)
    {
        _info.Value = info;
        _info.Color = isCurrent ? Palette.Text : Palette.TextSoft;
        _fire.Grey = !isReached;
        _ground.Alpha = isCurrent ? 1 : .4f;
    }
}
