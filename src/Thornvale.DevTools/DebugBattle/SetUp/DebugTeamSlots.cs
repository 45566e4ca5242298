namespace Thornvale.DevTools;

/// <summary>The player's team, or a wave of enemies, with what can be done to it.</summary>
public sealed class DebugTeamSlots : Component
{
    [SceneField] Text _title = null!;
    [SceneField] List<DebugTeamHeroSlot> _slots = null!;
    [SceneField] DebugCell _editButton = null!, _randomButton = null!, _removeButton = null!;
    DebugBattleTeamInfoPanel _panel = null!;
    int? _wave;

    protected override void Awake()
    {
        _editButton.Subscribe(Edit);
        _randomButton.Subscribe(() =>
        {
            if (_wave is { } wave) _panel.RandomEnemyTeam(wave);
            else _panel.RandomPlayerTeam();
        });
        _removeButton.Subscribe(() => _panel.RemoveEnemyWave(_wave!.Value));
        foreach (var (index, slot) in _slots.Index())
        {
            slot.Clicked = Edit;
            slot.EditClicked = () => _panel.EditCreature(new(_wave, index));
            slot.LongPressed = creature => _wave == null ? _panel.ShowHero(creature) : _panel.ShowEnemy(creature);
        }
    }

    Task Edit() => _wave is { } wave ? _panel.EditWave(wave) : _panel.EditHeroes();

    /// <param name="wave">Nothing for the player's team.</param>
    public void Setup(DebugBattleTeamInfoPanel panel, IReadOnlyList<Creature?> creatures, int? wave, int leaderSlot = -1)
    {
        (_panel, _wave) = (panel, wave);
        _title.Value = wave == null ? "Heroes" : $"Wave {wave}";
        _removeButton.Object.SetActive(wave != null);
        foreach (var (index, slot) in _slots.Index()) slot.Setup(creatures.ElementAtOrDefault(index), isLeader: index == leaderSlot);
    }
}
