using Thornvale.Client.Ui.Teams;

namespace Thornvale.Guilds.War;

public sealed class GuildWarAddTeamPanelPresenter : PanelBase<GuildWarAddTeamPanel>
{
    [SceneField] TeamOnStage _stage = null!;
    [SceneField] SceneObject _tabs = null!;
    [SceneField] Template _tab = null!;
    [SceneField] TeamSquad _squad = null!;
    [SceneField] Text _name = null!;
    [SceneField] TeamPower _power = null!;
    [SceneField] RarityPlate _rarity = null!;
    [SceneField] SignButton _rename = null!;
    [SceneField] ActionButton _choose = null!, _delete = null!, _test = null!;
    [Inject] LocalizationManager _texts = null!;
    readonly List<SquadTab> _places = [];

    protected override void BindModel()
    {
        while (_places.Count < Model.Places)
        {
            var place = _places.Count;
            _places.Add(_tab.Instantiate<SquadTab>(_tabs));
            _places[place].Tab.Subscribe(() => Model.SelectPlace(place));
        }
        _stage.HeroClicked = place => Model.ShowHeroesSelector(place).Forget();
        _stage.DragonClicked = () => Model.ShowDragonSelector().Forget();
        _stage.DragonLongPressed = () => Model.ShowDragon().Forget();
        _stage.HeroLongPressed = slot =>
        {
            if (Model.Heroes[slot] is { } hero) Model.ShowHero(hero).Forget();
        };
        (_squad.EditHeroes, _squad.EditDragon) = (Model.ShowHeroesSelector, Model.ShowDragonSelector);
        (_squad.ShowHero, _squad.ShowDragon) = (Model.ShowHero, Model.ShowDragon);
        DisposeOnUnbind(_choose.Subscribe(() => Model.ShowHeroesSelector()));
        DisposeOnUnbind(_rename.Subscribe(Model.Rename));
        DisposeOnUnbind(_delete.Subscribe(Model.Delete));
        DisposeOnUnbind(_test.Subscribe(Model.Test));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        foreach (var (place, tab) in _places.Index()) tab.Setup(_texts.GetText("guild_war.team.default_name", place + 1), place == Model.Place, Model.At(place));
        var heroes = Model.Heroes;
        _stage.Show(Model.Background, [.. heroes.Select(hero => hero?.AppearanceId)], Model.Dragon);
        _squad.Setup(heroes, Model.Team.LeaderSlot, Model.Dragon);
        _name.Value = Text.Escape(Model.Name);
        _power.Value = Model.Power;
        _rarity.Setup(Model.Rarity);
        _rename.Object.SetActive(Model.CanEdit);
        _choose.Object.SetActive(Model.Squad == null && Model.CanEdit);
        _delete.Object.SetActive(Model.CanDelete);
        _test.Object.SetActive(Model.CanTest);
    }
}
