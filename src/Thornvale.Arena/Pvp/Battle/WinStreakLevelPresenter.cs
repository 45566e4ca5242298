namespace Thornvale.Arena.Pvp;

public sealed class WinStreakLevelPresenter : Component
{
    [SceneField] Image _ground = null!, _fire = null!;
    [SceneField] Text _info = null!;
    [Inject] IAssets _assets = null!;

    /// <param name="isReached">Its fire burns.</param>
    public void Setup(int level, string info, bool isReached, bool isCurrent)
    {
        _fire.Sprite = _assets.Get<Sprite>(AssetPaths.WinStreakIcon(level));
        _info.Value = info;
        _info.Color = isCurrent ? Palette.Text : Palette.TextSoft;
        _fire.Grey = !isReached;
        _ground.Alpha = isCurrent ? 1 : .4f;
    }
}
