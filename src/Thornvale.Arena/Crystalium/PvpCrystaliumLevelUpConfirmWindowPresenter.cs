namespace Thornvale.Arena.Crystalium;

public sealed class PvpCrystaliumLevelUpConfirmWindowPresenter : BaseConfirmWindowPresenter<PvpCrystaliumLevelUpConfirmWindow>
{
    [SceneField] PvpCrystaliumLevelUpHeader _header = null!;
    [SceneField] PvpCrystaliumStatItem _statFrom = null!, _statTo = null!;

    protected override void BindModel()
    {
        base.BindModel();
        _header.Setup(Model.LevelFrom);
        _statFrom.Setup(Model.LevelFrom);
        _statTo.Setup(Model.LevelTo);
    }
}
