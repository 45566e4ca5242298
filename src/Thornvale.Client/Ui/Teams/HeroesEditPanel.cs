using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Ui.Teams;

/// <summary>The player chooses who fights, and who leads.</summary>
public sealed class HeroesEditPanel : TeamEditPanel
{
    public HeroesEditPanel(TeamEditing editing, TeamManager team, HeroesSelector list) : base(editing)
    {
        (Team, List) = (team, list);
        SetUp(editing.Owner.Team, editing.Owner.Rules.Places);
        Team.OnChange += ShowTeam;
        List.OnChange += Changed;
    }

    /// <summary>Its number among the teams that the player keeps for the same purpose; nothing for one that has a name.</summary>
    public int? Number => Editing.Owner.HasNumber ? Editing.Owner.Team.IndexPerType + 1 : null;
    public TeamManager Team { get; }
    public HeroesSelector List { get; }

    /// <summary>Where places are closed, those behind them move up.</summary>
    void SetUp(Team saved, int places)
    {
        int[] heroes = saved.Heroes.Length > places ? [.. saved.Heroes.OrderBy(hero => hero < 0).Take(places)] : saved.Heroes;
        Team.Setup(heroes, Array.IndexOf(heroes, saved.GetLeaderHero()));
    }

    /// <summary>Also when the player comes back from elsewhere: he finds those whom he has chosen, as far as they are still his.</summary>
    public override void Selected()
    {
        base.Selected();
        Team.Setup(Team.GetHeroesIds(), Team.LeaderSlot);
        ShowTeam();
    }

    void ShowTeam() => List.SetupHeroInTeam(Team.GetHeroesIds());

    /// <summary>Who has fought the titan can't fight it again before he is awake.</summary>
    public bool NeedsRestedHeroes => Editing.Owner.Rules.Locks.Contains(CapturingFeature.TITAN_EXHAUSTED);

    /// <summary>That of the rarest hero, where it matters; otherwise nothing.</summary>
    public CreatureRarity? Rarity => Editing.Owner.Rules.CountsRarity ? Team.Heroes.Max(hero => hero?.Rarity ?? CreatureRarity.COMMON) : null;

    /// <summary>Nobody rarer is in the list; nothing where everybody may come.</summary>
    public CreatureRarity? MaxRarity => Editing.Owner.Rules.MaxRarity is < CreatureRarity.LEGENDARY and var most ? most : null;

    /// <summary>Somebody has changed, and may be free now.</summary>
    public void HeroesChanged() => ShowTeam();

    public bool CanSave => !Team.IsEmpty && !IsIncomplete && Lock == CapturingFeature.NONE;
    bool IsIncomplete => Editing.Owner.Rules.MustBeFull && Team.Heroes.Contains(null);

    /// <summary>Why somebody who was chosen before can't come now.</summary>
    CapturingFeature Lock => Team.Heroes.Select(LockOf).FirstOrDefault(reason => reason != CapturingFeature.NONE);
    public CapturingFeature LockOf(Creature? hero) => hero == null ? CapturingFeature.NONE : Editing.Owner.Rules.OtherLock(hero);

    public override async Task<Result> Save()
    {
        if (Team.IsEmpty) Editing.Input.Warn("team_selection.team_empty.toast");
        else if (IsIncomplete) Editing.Input.Warn("team_selection.team_incomplete.toast", $"{Team.Heroes.Count}");
        else if (Lock is not CapturingFeature.NONE and var reason) Editing.Input.Warn(HeroLocks.Words(reason));
        else if (await Team.ConfirmSave())
        {
            var closed = Editing.Owner.Team.Heroes.Skip(Team.Heroes.Count).Select(_ => -1); // places to which nobody may go now
            return await Editing.Save(team =>
                (team.Heroes, team.LeaderSlot, team.Power) = ([.. Team.GetHeroesIds(), .. closed], Team.LeaderSlot, Team.GetTeamPower()));
        }
        return Result.Ok;
    }

    public Task ShowHero(Creature hero) => Editing.Input.ShowHero(hero, BattleInput.PREPARE);
}
