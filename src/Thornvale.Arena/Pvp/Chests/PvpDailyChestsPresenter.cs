namespace Thornvale.Arena.Pvp;

public sealed class PvpDailyChestsPresenter : PanelBase<DailyArenaChestsPanel>
{
    [SceneField] LocalizableText _dailyBattlesCount = null!;
    [SceneField] SceneObject _today = null!, _allClaimed = null!;
    [SceneField] ChangePreviewBarPresenter _bar = null!;
    [SceneField] SceneObject _content = null!, _loadingIndicator = null!;
    [SceneField] Template _chest = null!;
    [Inject] LocalizationManager _texts = null!;
    readonly List<DailyArenaChestButton> _chestButtons = [];

    protected override void BindModel() => Follow(Model, Refresh);

    void Refresh()
    {
        _content.SetActive(Model.Progress != null);
        _loadingIndicator.SetActive(Model.Progress == null);
        if (Model.Progress is not { MaxProgress: > 0 } progress) return;
        var isDone = progress.Chests.All(chest => chest.Claimed);
        _today.SetActive(!isDone);
        _allClaimed.SetActive(isDone);
        _dailyBattlesCount.SetParameters([_texts.FormatAsScope(progress.Progress, progress.MaxProgress)]);
        _bar.Value = progress.Progress / (float)progress.MaxProgress;
        while (_chestButtons.Count < progress.Chests.Count) _chestButtons.Add(_chest.Instantiate<DailyArenaChestButton>(_bar.Object));
        foreach (var (index, button) in _chestButtons.Index())
        {
            button.Object.SetActive(index < progress.Chests.Count);
            if (index < progress.Chests.Count) button.Setup(progress.Chests[index], Model, progress.Chests[index].Threshold / (float)progress.MaxProgress);
        }
    }
}
