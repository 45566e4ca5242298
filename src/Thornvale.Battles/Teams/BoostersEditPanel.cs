using Thornvale.Battles.Modes;
using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Teams;

namespace Thornvale.Battles.Teams;

/// <summary>The player chooses what is taken along.</summary>
public sealed class BoostersEditPanel(BattleMode mode, BattleRun run, TeamEditors editors) : TeamEditPanel(mode, run, editors)
{
    readonly BoostersFilter _filter = new();
    readonly string[] _team = [.. editors.Boosters.GetBoostersCard(run.Team.Boosters).Select(booster => booster?.Name ?? "")];

    public IReadOnlyList<BoosterInfo> Boosters { get; private set; } = editors.Boosters.GetAllAvailableBoosters();
    public bool FilterEnabled => _filter.CheckIfActive();

    /// <summary>How many of the places the player has.</summary>
    public int SlotsLimit { get; } = editors.Boosters.UnlockedBoostersSlots;
    public IReadOnlyList<BoosterInfo?> Team => Editors.Boosters.GetBoostersCard(_team);

    /// <summary>The place that the next booster takes; -1 when all are taken.</summary>
    public int SelectIndex { get; private set; } = -1;

    public bool IsChosen(BoosterInfo booster) => _team.Contains(booster.Name);
    public int Target => SelectIndex >= 0 && _team[SelectIndex] == "" ? SelectIndex : Array.FindIndex(_team, 0, Math.Min(SlotsLimit, _team.Length), string.IsNullOrEmpty);

    public async Task OpenFiltersWindow()
    {
        if (!await Editors.FilterWindows.CreateBoostersFilterWindow(_filter).Choose()) return;
        Boosters = Editors.Boosters.GetAllAvailableBoosters().FindAll(booster => !FilterEnabled || booster.Config.Categories.Exists(_filter.CurrentFilter.Contains));
        Changed();
    }

    /// <summary>A tap on a place empties it.</summary>
    public void SelectSlot(int slot)
    {
        if (slot >= SlotsLimit)
        {
            Editors.Input.WarnBoosterSlotBlocked();
            return;
        }
        (_team[slot], SelectIndex) = ("", slot);
        Changed();
    }

    /// <summary>A tap on a booster takes it along, or leaves it at home.</summary>
    public void Choose(BoosterInfo booster)
    {
        var slot = Array.IndexOf(_team, booster.Name);
        if (slot >= 0) _team[slot] = "";
        else if (Target >= 0) _team[Target] = booster.Name;
        SelectIndex = -1;
        Changed();
    }

    public override Task Save() => Mode.SaveTeam(team => team.Boosters = [.. _team]);
    public Task ShowBooster(BoosterInfo booster) => Editors.Input.ShowBooster(booster.Name);
}
