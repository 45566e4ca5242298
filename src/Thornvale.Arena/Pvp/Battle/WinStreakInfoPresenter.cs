namespace Thornvale.Arena.Pvp;

public sealed class WinStreakInfoPresenter : WindowPresenter<WinStreakInfoWindow>
{
    [SceneField] SceneObject _levelElementsContainer = null!;
    [SceneField] Template _level = null!;
    [SceneField] ActionButton _okButton = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        DisposeOnUnbind(_okButton.Subscribe(Model.Close));
        var reached = Math.Min(Model.CurrentWinStreakLevel, Model.WinStreakPercentsPerLevel.Count - 1);
        foreach (var (level, bonus) in Model.WinStreakPercentsPerLevel.Index().Skip(1))
        {
            var row = _level.Instantiate<WinStreakLevelPresenter>(_levelElementsContainer);
            row.Setup(level, _texts.GetText("pvp.win_streak_window.exhaust_levels.description", $"{level}", _texts.FormatAsPercent(bonus, withSign: true)),
                isReached: level <= reached, isCurrent: level == reached);
        }
    }

    protected override void UnbindModel()
    {
        foreach (var row in _levelElementsContainer.Children.ToArray()) row.Destroy();
    }
}
