using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Services.Teams;

/// <summary>A team while the player edits it: who stands where, who leads, and which place the next hero takes.</summary>
public sealed class TeamManager(WindowStack windowStack, AnalyticsManager analytics, HeroCollectionService heroes)
{
    const int Nobody = -1;

    int[] _ids = [];

    public event Action? OnChange;

    /// <summary>By place; nothing for an empty one.</summary>
    public IReadOnlyList<Creature?> Heroes => Array.ConvertAll(_ids, heroes.GetCreature);

    /// <summary>The place that the next hero takes; -1 when all are taken.</summary>
    public int SelectIndex { get; set; } = Nobody;
    public int LeaderSlot { get; private set; }
    public bool IsEmpty => _ids.All(id => id == Nobody);

    public void Setup(IEnumerable<int> heroIds, int leaderSlot)
    {
        _ids = [.. heroIds.Select(id => heroes.GetCreature(id) == null ? Nobody : id)];
        if (_ids.ElementAtOrDefault(SelectIndex) != Nobody) SelectIndex = FirstEmptySlot(); // otherwise the player has asked for that place
        LeaderSlot = leaderSlot >= 0 && leaderSlot < _ids.Length && _ids[leaderSlot] != Nobody ? leaderSlot : FindNewLeader();
    }

    public int FirstEmptySlot() => Array.IndexOf(_ids, Nobody);
    public Creature? GetLeader() => LeaderSlot >= 0 && LeaderSlot < _ids.Length ? heroes.GetCreature(_ids[LeaderSlot]) : null;
    public int[] GetHeroesIds() => [.. _ids];
    public int GetTeamPower() => Heroes.Sum(hero => hero?.Power ?? 0);

    /// <summary>The player taps a place: whoever stands there leaves, and the next hero takes it.</summary>
    public void SelectHero(int slot)
    {
        Leave(slot);
        SelectIndex = slot;
        OnChange?.Invoke();
    }

    public void SelectLeader(int slot)
    {
        LeaderSlot = slot;
        OnChange?.Invoke();
    }

    /// <summary>The player taps a hero in the list: he joins the team, or leaves it.</summary>
    public void HeroChosen(int heroId)
    {
        var slot = Array.IndexOf(_ids, heroId);
        if (slot >= 0) Leave(slot);
        else if (SelectIndex >= 0 && heroes.GetCreature(heroId) != null)
        {
            _ids[SelectIndex] = heroId;
            if (GetLeader() == null) LeaderSlot = SelectIndex;
        }
        SelectIndex = FirstEmptySlot();
        OnChange?.Invoke();
    }

    void Leave(int slot)
    {
        _ids[slot] = Nobody;
        if (slot == LeaderSlot || IsEmpty) LeaderSlot = IsEmpty ? slot : FindNewLeader();
    }

    /// <summary>The first who has a skill for it, or else the first.</summary>
    int FindNewLeader()
    {
        var team = Heroes.ToList();
        var born = team.FindIndex(hero => !string.IsNullOrEmpty(hero?.LeaderSkillConfigId));
        return Math.Max(0, born >= 0 ? born : team.FindIndex(hero => hero != null));
    }

    /// <summary>A leader who can't lead is worth a question.</summary>
    /// <returns>Whether the team shall be saved.</returns>
    public async Task<bool> ConfirmSave()
    {
        if (GetLeader() is { } leader && string.IsNullOrEmpty(leader.LeaderSkillConfigId))
        {
            var question = ConfirmWindow2.Create(windowStack, "teamselection.invalid_leader.header", "teamselection.invalid_leader.warning_description",
                ButtonConfigHelper.Cancel("global.confirm_window.cancel"), ButtonConfigHelper.Quit("profile.button.save"));
            return await windowStack.Ask(question) == ConfirmWindow2.ActionType.OPTION_2;
        }
        analytics.Send(analytics.GamePreparationEvents.StorageHeroesUsed(Heroes, GamePreparationEvents.SortSource.TEAM_SELECTION));
        return true;
    }
}
