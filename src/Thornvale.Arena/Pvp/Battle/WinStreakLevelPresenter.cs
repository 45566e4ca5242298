namespace Thornvale.Arena.Pvp;

public sealed class WinStreakLevelPresenter : Component
{
    [SceneField] Image _fire = null!;
    [SceneField] Text _info = null!;
    [SceneField] CanvasGroup _group = null!;

    /// <param name="isReached">Its fire burns.</param>
    public void Setup(string info, bool isReached, float alpha)
    {
        _info.Value = info;
        _fire.Grey = !isReached;
        _group.Alpha = alpha;
    }
}
