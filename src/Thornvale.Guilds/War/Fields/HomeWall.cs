namespace Thornvale.Guilds.War;

/// <summary>A wall of one's own field: its squad with what can be done with it, or room for one.</summary>
public sealed class HomeWall : Component
{
    [SceneField] SquadWall _wall = null!;
    [SceneField] SceneObject _squad = null!, _lock = null!, _free = null!, _plus = null!, _speech = null!;
    [SceneField] LongPressButton _trapButton = null!;
    [SceneField] Button _freeButton = null!;
    [SceneField] ItemIcon _trap = null!;
    [SceneField] List<GenericActionButton> _buttons = null!;
    [SceneField] Text _freeText = null!, _words = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] WarSquads _squads = null!;
    WarSquadItem _item = null!;

    protected override void Awake()
    {
        _freeButton.Subscribe(() => _item.Fill?.Invoke() ?? Task.CompletedTask);
        _trapButton.Subscribe(() => _item.ChooseTrap?.Invoke() ?? ShowTrap());
        _trapButton.SubscribeLongPress(ShowTrap);
        _buttons.Subscribe(() => _item);
    }

    /// <summary>Where there is none, it is a slow click.</summary>
    Task ShowTrap() => _item.Squad?.Trap is { } trap ? _squads.ShowTrap(trap) : _item.ChooseTrap?.Invoke() ?? Task.CompletedTask;

    /// <param name="wordsIds">What the sheep says that looks after a field without squads; empty where it isn't needed.</param>
    public void Show(WarSquadItem item, string wordsIds)
    {
        _item = item;
        _wall.Show(item.Squad, guard: wordsIds.Length > 0 ? "sheep" : null);
        _speech.SetActive(wordsIds.Length > 0);
        _words.SetText("", wordsIds);
        _squad.SetActive(item.Squad != null);
        _free.SetActive(item.Squad == null);
        if (item.Squad is not { } squad)
        {
            _freeText.Value = _texts.GetText("guild_war.squad.free_place", item.Key);
            _plus.SetActive(item.Fill != null);
            return;
        }
        _lock.SetActive(squad.IsLocked);
        _trapButton.Object.SetActive(item.ChooseTrap != null || squad.Trap != null);
        _trap.Object.SetActive(squad.Trap != null);
        if (squad.Trap is { } trap) _trap.Setup(new GameItem { Name = trap.Name });
        _buttons.Show(item);
    }
}
