namespace Thornvale.Guilds.War;

/// <summary>One of the player's places for a squad. Below a taken one hangs how rare the squad is.</summary>
public sealed class SquadTab : Component
{
    [SceneField] TabBarButton _tab = null!;
    [SceneField] RarityPlate _rarity = null!;

    public TabBarButton Tab => _tab;

    public void Setup(string name, bool selected, WarSquad? squad)
    {
        (_tab.Label, _tab.Selected) = (name, selected);
        _rarity.Object.SetActive(squad != null);
        if (squad != null) _rarity.Setup(squad.Rarity);
    }
}
