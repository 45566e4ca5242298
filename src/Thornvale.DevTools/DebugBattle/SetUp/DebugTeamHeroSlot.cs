using Thornvale.Client.Ui.Teams;

namespace Thornvale.DevTools;

/// <summary>A place in a team that is put together. A click changes the team, the button below changes who stands there.</summary>
public sealed class DebugTeamHeroSlot : Component
{
    [SceneField] TeamHeroSlot _slot = null!;
    [SceneField] DebugCell _editButton = null!;

    public Func<Task> Clicked { get; set; } = () => Task.CompletedTask;
    public Func<Task> EditClicked { get; set; } = () => Task.CompletedTask;
    public Func<Creature, Task> LongPressed { get; set; } = _ => Task.CompletedTask;

    protected override void Awake()
    {
        _slot.Clicked = () => Clicked().Forget();
        _slot.LongPressed = creature => LongPressed(creature).Forget();
        _editButton.Subscribe(() => EditClicked());
    }

    public void Setup(Creature? creature, bool isLeader)
    {
        _slot.Setup(creature, isLeader);
        _editButton.Object.SetActive(creature != null);
    }
}
