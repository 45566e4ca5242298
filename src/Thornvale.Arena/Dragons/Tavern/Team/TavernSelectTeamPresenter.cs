using Thornvale.Client.Ui.Teams;

namespace Thornvale.Arena.Dragons;

/// <summary>The mission and its team above, all heroes below.</summary>
public sealed class TavernSelectTeamPresenter : PanelBase<TavernSelectTeamPanel>
{
    [SceneField] TavernMissionFace _face = null!;
    [SceneField] LocalizableText _description = null!;
    [SceneField] Text _missionDuration = null!;
    [SceneField] TeamHeroSlot[] _slots = [];
    [SceneField] SceneObject _requirements = null!;
    [SceneField] Template _requirement = null!;
    [SceneField] SignButton _requirementsButton = null!;
    [SceneField] HeroChoiceList _list = null!;
    [SceneField] LessonPointer _lesson = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] TavernMissionsList _missions = null!;
    [Inject] SoundsManager _sounds = null!;
    readonly List<TavernMissionRequirementComponent> _shown = [];
    ISoundEffect? _tavernLoop;

    protected override void BindModel()
    {
        _tavernLoop = _sounds.PlayGameplaySound(GameplaySound.TavernAmbienceLoop);
        _description.IDS = Model.Mission.DescriptionId;
        _missionDuration.Value = _texts.FormatAsTimer(Model.Mission.Config.Duration, 1);
        foreach (var (index, slot) in _slots.Index())
        {
            slot.Object.SetActive(index < Model.RequiredHeroesCount);
            slot.Clicked = () => Model.DeselectHeroFromSlot(index);
            slot.LongPressed = hero => Model.ShowHero(hero).Forget();
        }
        DisposeOnUnbind(_requirementsButton.Subscribe(Model.ShowRequirements));
        _list.Clicked = Model.SelectHero;
        _list.LongPressed = hero => Model.ShowHero(hero).Forget();
        DisposeOnUnbind(_list.Bind(Model.List));
        Follow(Model, Refresh);
    }

    protected override void UnbindModel()
    {
        _tavernLoop?.Dispose();
        _tavernLoop = null;
        foreach (var view in _shown) view.Object.Destroy();
        _shown.Clear();
        _lesson.PointAt(null);
    }

    void Refresh()
    {
        foreach (var (index, slot) in _slots.Index().Take(Model.RequiredHeroesCount))
        {
            slot.Setup(Model.SelectedHeroes.ElementAtOrDefault(index), isLeader: false);
            slot.Invites = index == Model.SelectedHeroes.Count; // the next one comes here
        }
        var wanted = Model.Requirements.All.SelectMany(requirement => requirement.Parameters.Select(parameter => (requirement, parameter))).ToArray();
        while (_shown.Count < wanted.Length) _shown.Add(_requirement.Instantiate<TavernMissionRequirementComponent>(_requirements));
        foreach (var (view, (requirement, parameter)) in _shown.Zip(wanted)) view.Setup(requirement, parameter);
        _face.Setup(Model.Mission, _missions);
        _face.ShowEarned(Model.TeamCompleted, Model.BonusEarned);
        _list.Refresh();
        _lesson.PointAt(Model.HighlightRequirements ? _requirementsButton.Object : null, TutorialHandPointerHelper.BOTTOM_LEFT_TO_CENTER);
    }
}
