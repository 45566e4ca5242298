namespace Thornvale.Arena.Dragons;

public sealed class LockedTavernMissionPresenter : PanelBase<LockedTavernMission>
{
    public const float Height = 130;
    [SceneField] LocalizableText _lockDescription = null!;

    protected override void BindModel() =>
        _lockDescription.SetIdsWithParams(Model.LockedByTavernPass
            ? "tavern.adventure_slot_locked.tavern_pass_unlocks" : "tavern.adventure_slot_locked.adventure_level", $"{Model.UnlockAtLevel}");
}
