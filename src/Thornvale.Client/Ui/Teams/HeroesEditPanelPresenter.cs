using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Ui.Teams;

/// <summary>The team above, all heroes below: a tap brings one in or sends him home.</summary>
public sealed class HeroesEditPanelPresenter : TeamEditPanelPresenter<HeroesEditPanel>
{
    [SceneField] LocalizableText _team = null!;
    [SceneField] Text _maxRarity = null!;
    [SceneField] SceneObject _number = null!, _limit = null!;
    [SceneField] TeamPower _power = null!;
    [SceneField] RarityPlate _rarity = null!;
    [SceneField] LeaderSkillDescriptionLabel _leaderSkill = null!;
    [SceneField] List<TeamHeroSlot> _slots = null!;
    [SceneField] HeroChoiceList _list = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] HeroLocks _locks = null!;
    [Inject] TitanExhaustedHelper _exhausted = null!;

    protected override void BindModel()
    {
        _number.SetActive(Model.Number != null);
        if (Model.Number is { } number) _team.SetParameters([_texts.FormatAsRawNumber(number)]);
        _limit.SetActive(Model.MaxRarity != null);
        if (Model.MaxRarity is { } most) _maxRarity.Value = _texts.GetText("team.max_rarity", _texts.DescribeRarity(most));
        foreach (var (slot, hero) in _slots.Index())
        {
            hero.Clicked = () => Model.Team.SelectHero(slot);
            hero.LeaderClicked = () => Model.Team.SelectLeader(slot);
            hero.LongPressed = shown => Model.ShowHero(shown).Forget();
        }
        _list.Clicked = choice => Model.Team.HeroChosen(choice.Hero.Id);
        _list.LongPressed = hero => Model.ShowHero(hero).Forget();
        _list.Explain = reason => _locks.Explain(reason).Forget();
        _list.Wake = Wake;
        DisposeOnUnbind(_list.Bind(Model.List));
        base.BindModel();
    }

    protected override void Refresh()
    {
        var team = Model.Team;
        foreach (var (slot, hero) in _slots.Index())
        {
            hero.Object.SetActive(slot < team.Heroes.Count);
            if (slot >= team.Heroes.Count) continue;
            var member = team.Heroes[slot];
            hero.SetupForEdit(member, isLeader: slot == team.LeaderSlot, isTarget: slot == team.SelectIndex);
            if (Model.LockOf(member) is var reason and not CapturingFeature.NONE) hero.SetLock(reason);
            else hero.SetTired(Model.NeedsRestedHeroes ? _exhausted.GetRegenerationCost(member) : default, () => Wake(member!));
        }
        _leaderSkill.Setup(team.GetLeader());
        _power.Value = team.GetTeamPower();
        _rarity.Object.SetActive(Model.Rarity != null);
        if (Model.Rarity is { } rarity) _rarity.Setup(rarity);
        CanSave = Model.CanSave;
        _list.Refresh();
    }

    async Task<Result> Wake(Creature hero)
    {
        var woken = await _exhausted.TryRegenerateHeroes(hero);
        if (HasModel) Model.HeroesChanged();
        return woken;
    }
}
