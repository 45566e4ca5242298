using Thornvale.Client.Services.Quests;

namespace Thornvale.Social.Missions;

/// <summary>The mission that counts the others: each that is claimed lights a lantern.</summary>
public sealed class MetaMissionItemPresenter : MissionView
{
    const float Light = .3f;

    [SceneField] RectTransform _lanterns = null!;
    [SceneField] Template _lantern = null!;
    [SceneField] SceneObject _claimed = null!;
    [SceneField] Image _chest = null!;
    /// <summary>For a day, a week and a month.</summary>
    [SceneField] Sprite[] _chests = null!;
    readonly List<MissionLantern> _lights = [];

    public override void Show(MissionItem item)
    {
        var isSame = Item?.Mission.Id == item.Mission.Id;
        base.Show(item);
        while (_lights.Count < item.Mission.Target) _lights.Add(_lantern.Instantiate<MissionLantern>(_lanterns.Object));
        foreach (var (index, lantern) in _lights.Index())
        {
            lantern.Object.SetActive(index < item.Mission.Target);
            lantern.Burn(index < item.Mission.Counter, isSame ? Light : 0);
        }
        _claimed.SetActive(item.Mission.Claimed);
        _chest.Sprite = _chests[MissionsService.GetMissionType(item.Mission.Id) switch { "Monthly" => 2, "Weekly" => 1, _ => 0 }];
    }
}
