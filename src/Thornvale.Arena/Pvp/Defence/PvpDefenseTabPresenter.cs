using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Arena.Pvp;

public sealed class PvpDefenseTabPresenter : PanelBase<PvpDefenseTab>
{
    [SceneField] TeamOnStage _stage = null!;
    [SceneField] List<TeamHeroSlot> _heroes = null!;
    [SceneField] DragonButton _dragon = null!;
    [SceneField] Text _power = null!;
    [SceneField] LeaderSkillDescriptionLabel _leaderSkill = null!;
    [SceneField] Button _leader = null!;
    [SceneField] ActionButton _background = null!, _testBattle = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void BindModel()
    {
        _stage.HeroClicked = _ => Model.ShowHeroesSelector().Forget();
        _stage.HeroLongPressed = slot =>
        {
            if (Model.Heroes[slot] is { } hero) Model.ShowHero(hero).Forget();
        };
        _stage.DragonClicked = () => Model.ShowDragonSelector().Forget();
        _stage.DragonLongPressed = () => Model.ShowDragon().Forget();
        foreach (var hero in _heroes) (hero.Clicked, hero.LongPressed) = (() => Model.ShowHeroesSelector().Forget(), shown => Model.ShowHero(shown).Forget());
        DisposeOnUnbind(_leader.Subscribe(Model.ShowHeroesSelector));
        DisposeOnUnbind(_dragon.Subscribe(Model.ShowDragonSelector));
        DisposeOnUnbind(_dragon.Object.Get<LongPressButton>()!.SubscribeLongPress(() => Model.ShowDragon().Forget()));
        DisposeOnUnbind(_background.Subscribe(Model.OpenBackgroundSelector));
        DisposeOnUnbind(_testBattle.Subscribe(Model.OpenTestBattle));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        var heroes = Model.Heroes;
        _stage.Show(Model.Background, [.. heroes.Select(hero => hero?.AppearanceId)], Model.Dragon);
        foreach (var (slot, hero) in _heroes.Index()) hero.Setup(heroes.ElementAtOrDefault(slot), isLeader: slot == Model.Team.LeaderSlot);
        _dragon.Setup(Model.Dragon);
        _power.Value = _texts.FormatAsNumber(Model.Power);
        _leaderSkill.Setup(Model.Leader);
        _testBattle.Object.SetActive(Model.IsTestBattleFeatureActive);
    }
}
