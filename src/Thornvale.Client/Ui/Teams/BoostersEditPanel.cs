using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Teams;

namespace Thornvale.Client.Ui.Teams;

/// <summary>The player chooses what is taken along.</summary>
/// <param name="place">Where he begins, if it is free.</param>
public sealed class BoostersEditPanel(TeamEditing editing, int place) : TeamEditPanel(editing)
{
    readonly BoostersFilter _filter = new();
    int _tapped = place;
    string[] _team = [.. editing.Owner.Team.Boosters];

    public IReadOnlyList<BoosterInfo> Boosters { get; private set; } = [];
    public bool FilterEnabled => _filter.CheckIfActive();
    public string NoteIds => Boosters.Count > 0 ? Editing.Boosters.NoteIds : "";
    public string NoneIds => Editing.Boosters.NoneIds;

    /// <summary>How many of the places the player has.</summary>
    public int SlotsLimit => Editing.Boosters.UnlockedBoostersSlots;
    public IReadOnlyList<BoosterInfo?> Team => Editing.Boosters.GetBoostersCard(_team);

    public bool IsChosen(BoosterInfo booster) => _team.Contains(booster.Name);

    /// <summary>The place that the next booster takes; -1 when all are taken.</summary>
    public int Target => _tapped >= 0 && _team[_tapped] == ""
        ? _tapped : Array.FindIndex(_team, 0, Math.Min(SlotsLimit, _team.Length), string.IsNullOrEmpty);

    /// <summary>Also when the player comes back, perhaps with new ones. What is used up leaves its place.</summary>
    public override void Selected()
    {
        base.Selected();
        _team = [.. Team.Select(booster => booster?.Name ?? "")];
        List();
    }

    void List() => Boosters =
        Editing.Boosters.GetAllAvailableBoosters().FindAll(booster => !FilterEnabled || booster.Config.Categories.Exists(_filter.CurrentFilter.Contains));

    public async Task OpenFiltersWindow()
    {
        if (!await Editing.FilterWindows.CreateBoostersFilterWindow(_filter).Choose()) return;
        List();
        Changed();
    }

    /// <summary>A tap on a place empties it.</summary>
    public void SelectSlot(int slot)
    {
        if (slot >= SlotsLimit)
        {
            Editing.Input.WarnBoosterSlotBlocked();
            return;
        }
        (_team[slot], _tapped) = ("", slot);
        Changed();
    }

    /// <summary>A tap on a booster takes it along, or leaves it at home. Where several of a kind may come, a tap on their places does that.</summary>
    public void Choose(BoosterInfo booster)
    {
        var (most, chosen) = (Editing.Boosters.MostOfAKind, _team.Count(name => name == booster.Name));
        if (most == 1 && chosen == 1) _team[Array.IndexOf(_team, booster.Name)] = "";
        else if (chosen >= most) Editing.Input.Warn("guild_war.team_selection.max_two");
        else if (chosen >= booster.Amount) Editing.Input.Warn("guild_war.team_selection.not_enough_machines");
        else if (Target >= 0)
        {
            _team[Target] = booster.Name;
            if (most > 1)
                Editing.Analytics.Send(Editing.Analytics.GamePreparationEvents
                    .PrepareToFightEvent(GamePreparationEvents.PrepareToFightClick.Machines, BattleType.GUILD_WAR));
        }
        _tapped = -1;
        Changed();
    }

    public override Task<Result> Save() => Editing.Save(team => team.Boosters = [.. _team]);
    public Task ShowBooster(BoosterInfo booster) => Editing.Input.ShowBooster(booster.Name);
}
