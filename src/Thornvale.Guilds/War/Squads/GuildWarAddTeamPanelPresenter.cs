using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Teams;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Guilds.War;

public sealed class GuildWarAddTeamPanelPresenter : PanelBase<GuildWarAddTeamPanel>
{
    [SceneField] TeamOnStage _stage = null!;
    [SceneField] SceneObject _tabs = null!;
    [SceneField] Template _tab = null!;
    [SceneField] List<TeamHeroSlot> _heroes = null!;
    [SceneField] DragonButton _dragon = null!;
    [SceneField] Text _name = null!, _power = null!;
    [SceneField] LeaderSkillDescriptionLabel _leaderSkill = null!;
    [SceneField] Button _leader = null!;
    [SceneField] SignButton _rename = null!;
    [SceneField] ActionButton _choose = null!, _delete = null!, _test = null!;
    [Inject] LocalizationManager _texts = null!;
    readonly List<TabBarButton> _places = [];

    protected override void BindModel()
    {
        while (_places.Count < Model.Places)
        {
            var place = _places.Count;
            _places.Add(_tab.Instantiate<TabBarButton>(_tabs));
            _places[place].Subscribe(() => Model.SelectPlace(place));
        }
        _stage.HeroClicked = _ => Model.ShowHeroesSelector().Forget();
        _stage.DragonClicked = () => Model.ShowDragonSelector().Forget();
        _stage.DragonLongPressed = () => Model.ShowDragon().Forget();
        _stage.HeroLongPressed = slot =>
        {
            if (Model.Heroes[slot] is { } hero) Model.ShowHero(hero).Forget();
        };
        foreach (var hero in _heroes) (hero.Clicked, hero.LongPressed) = (() => Model.ShowHeroesSelector().Forget(), shown => Model.ShowHero(shown).Forget());
        DisposeOnUnbind(_leader.Subscribe(Model.ShowHeroesSelector));
        DisposeOnUnbind(_choose.Subscribe(Model.ShowHeroesSelector));
        DisposeOnUnbind(_dragon.Subscribe(Model.ShowDragonSelector));
        DisposeOnUnbind(_rename.Subscribe(Model.Rename));
        DisposeOnUnbind(_delete.Subscribe(Model.Delete));
        DisposeOnUnbind(_test.Subscribe(Model.Test));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        foreach (var (place, tab) in _places.Index()) (tab.Label, tab.Selected) = (_texts.GetText("guild_war.team.default_name", place + 1), place == Model.Place);
        var heroes = Model.Heroes;
        _stage.Show(Model.Background, [.. heroes.Select(hero => hero?.AppearanceId)], Model.Dragon);
        foreach (var (slot, hero) in _heroes.Index()) hero.Setup(heroes.ElementAtOrDefault(slot), isLeader: slot == Model.Team.LeaderSlot);
        _dragon.Setup(Model.Dragon);
        _name.Value = Text.Escape(Model.Name);
        _power.Value = _texts.FormatAsNumber(Model.Power);
        _leaderSkill.Setup(Model.Leader);
        _rename.Object.SetActive(Model.Squad != null && Model.CanEdit);
        _choose.Object.SetActive(Model.Squad == null && Model.CanEdit);
        _delete.Object.SetActive(Model.CanDelete);
        _test.Object.SetActive(Model.CanTest);
    }
}
