using Thornvale.Client.Ui.Teams;

namespace Thornvale.Arena.Pvp;

public sealed class PvpDefenseTabPresenter : PanelBase<PvpDefenseTab>
{
    [SceneField] TeamOnStage _stage = null!;
    [SceneField] TeamSquad _squad = null!;
    [SceneField] TeamPower _power = null!;
    [SceneField] LocalizableText _note = null!;
    [SceneField] ActionButton _background = null!, _testBattle = null!;

    protected override void BindModel()
    {
        _stage.HeroClicked = place => Model.ShowHeroesSelector(place).Forget();
        _stage.HeroLongPressed = slot =>
        {
            if (Model.Heroes[slot] is { } hero) Model.ShowHero(hero).Forget();
        };
        _stage.DragonClicked = () => Model.ShowDragonSelector().Forget();
        _stage.DragonLongPressed = () => Model.ShowDragon().Forget();
        (_squad.EditHeroes, _squad.EditDragon) = (Model.ShowHeroesSelector, Model.ShowDragonSelector);
        (_squad.ShowHero, _squad.ShowDragon) = (Model.ShowHero, Model.ShowDragon);
        DisposeOnUnbind(_background.Subscribe(Model.OpenBackgroundSelector));
        DisposeOnUnbind(_testBattle.Subscribe(Model.OpenTestBattle));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        var heroes = Model.Heroes;
        _stage.Show(Model.Background, [.. heroes.Select(hero => hero?.AppearanceId)], Model.Dragon);
        _squad.Setup(heroes, Model.Team.LeaderSlot, Model.Dragon);
        _power.Value = Model.Power;
        _note.IDS = Model.Note;
        _testBattle.Object.SetActive(Model.IsTestBattleFeatureActive);
    }
}
