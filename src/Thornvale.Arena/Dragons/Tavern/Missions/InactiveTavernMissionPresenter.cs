using Thornvale.Client.Services.Dragons;

namespace Thornvale.Arena.Dragons;

/// <summary>A mission that waits for a team. The player can ask for another one.</summary>
public sealed class InactiveTavernMissionPresenter : PanelBase<InactiveTavernMissionData>, ITavernMissionView
{
    public const float Height = 226;

    [SceneField] TavernMissionFace _face = null!;
    [SceneField] Text _missionDuration = null!;
    [SceneField] SceneObject _newLabel = null!;
    [SceneField] ActionButton _selectTeamButton = null!, _rerollButton = null!;
    [Inject] TavernMissionsList _missions = null!;
    [Inject] DragonsTavernService _tavern = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void BindModel()
    {
        var mission = Model;
        _face.Setup(mission, _missions);
        _missionDuration.Value = _texts.FormatAsTimer(mission.Config.Duration, 1);
        _newLabel.SetActive(mission.IsNew);
        DisposeOnUnbind(_selectTeamButton.Subscribe(() => _missions.SelectTeamForMission(mission)));
        DisposeOnUnbind(_rerollButton.Subscribe(() => _missions.RerollMission(mission)));
        _rerollButton.Object.SetActive(mission.Id != TavernRules.FirstMission);
        Follow(_missions, ShowReroll);
    }

    /// <summary>The free ones are for all missions together.</summary>
    void ShowReroll()
    {
        if (_tavern.FreeRerollPossible)
        {
            _rerollButton.Label = _texts.GetText("tavern.free.reroll_button", $"{_tavern.FreeRerollsCount}", $"{_tavern.MaxFreeRerollsCount}");
            (_rerollButton.Icon, _rerollButton.IconValue) = (null, "");
        }
        else
        {
            _rerollButton.Label = _texts.GetText("tavern.reroll_button");
            _rerollButton.SetIconWithValue(_tavern.RerollPrice);
        }
    }

    SceneObject? ITavernMissionView.Find(TavernTab.HighlightType highlight) => highlight switch
    {
        TavernTab.HighlightType.MISSION => Object,
        TavernTab.HighlightType.DIFFICULTY => _face.Difficulty,
        TavernTab.HighlightType.REWARDS => _face.Rewards,
        TavernTab.HighlightType.REROLL when _rerollButton.Object.Active => _rerollButton.Object,
        TavernTab.HighlightType.SELECT_TEAM => _selectTeamButton.Object,
        _ => null,
    };
}
