using Thornvale.Client.Ui.Teams;

namespace Thornvale.Arena.Pvp;

public sealed class PlayerInfoPanelPresenter : PanelBase<PlayerInfoPanel>
{
    [SceneField] TeamOnStage _stage = null!;
    [SceneField] TitleRibbon _nickname = null!;
    [SceneField] PlayerIconBig _player = null!;
    [SceneField] LeagueBadge _currentLeague = null!;
    [SceneField] List<TeamHeroSlot> _heroes = null!;
    [SceneField] LeaderSkillDescriptionLabel _leaderSkill = null!;
    [SceneField] Text _teamPower = null!, _arenaPoints = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void BindModel()
    {
        var opponent = Model.OpponentInfo;
        _stage.HeroClicked = _stage.HeroLongPressed = slot => Model.ShowHero(slot).Forget();
        _stage.DragonClicked = _stage.DragonLongPressed = () => Model.ShowDragon().Forget();
        _stage.Show(Model.Background, [.. Model.Heroes.Select(hero => hero?.AppearanceId)], Model.Dragon);
        foreach (var (slot, hero) in _heroes.Index())
        {
            hero.Setup(Model.Heroes.ElementAtOrDefault(slot), isLeader: slot == opponent.DefenseTeam.LeaderSlot);
            hero.Clicked = () => Model.ShowHero(slot).Forget();
        }
        _leaderSkill.Setup(Model.Heroes.ElementAtOrDefault(opponent.DefenseTeam.LeaderSlot));
        _nickname.Title = Text.Escape(opponent.ProfileInfo.Username);
        _player.Setup(opponent.ProfileInfo);
        _currentLeague.Setup(Model.LeagueId);
        _teamPower.Value = _texts.FormatAsNumber(opponent.DefenseTeam.TeamPower);
        _arenaPoints.Value = _texts.FormatAsNumber(opponent.ArenaPoints);
    }
}
