using Thornvale.Client.Ui.Teams;

namespace Thornvale.Battles.Modes.Sparring;

public sealed class SetSparringTeamInfoPanelPresenter : PanelBase<SetSparringTeamInfoPanel>
{
    /// <summary>Between one hero and the next.</summary>
    const float Gap = .08f;

    [SceneField] WebContentPresenter _help = null!;
    [SceneField] List<DefenseSlotPresenter> _stage = null!;
    [SceneField] PlayerIconPresenter _player = null!;
    [SceneField] Text _name = null!, _power = null!;
    [SceneField] TeamSquad _squad = null!;
    [SceneField] SignButton _back = null!;
    [SceneField] ActionButton _set = null!;
    [SceneField] SceneObject _glow = null!;
    [Inject] LocalizationManager _texts = null!;

    public override void Initialize() => RegisterPresenter(model => model.WebContent, _help);

    protected override void BindModel()
    {
        var heroes = Model.Heroes;
        foreach (var (slot, place) in _stage.Index())
        {
            place.Refresh(heroes.ElementAtOrDefault(slot)?.AppearanceId, slot * Gap);
            place.Clicked = () => Model.EditHeroes(slot).Forget();
            place.LongPressed = () => Model.ShowHero(heroes[slot]!).Forget();
        }
        _player.Setup(Model.Player);
        _name.Value = Text.Escape(Model.Player.Username);
        _power.Value = _texts.FormatAsNumber(Model.TeamPower);
        (_squad.EditHeroes, _squad.EditDragon, _squad.ShowHero, _squad.ShowDragon) = (Model.EditHeroes, Model.EditDragon, Model.ShowHero, Model.ShowDragon);
        _squad.Setup(heroes, Model.Team.LeaderSlot, Model.Dragon);
        _set.Interactable = Model.CanSetTeam;
        _glow.SetActive(Model.CanSetTeam);
        DisposeOnUnbind(_set.Subscribe(Model.SetTeam));
        DisposeOnUnbind(_back.Subscribe(Model.Back));
    }
}
