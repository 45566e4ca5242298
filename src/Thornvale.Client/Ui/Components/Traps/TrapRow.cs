using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Components;

/// <summary>A kind of traps, what it does, and how many are left.</summary>
public sealed class TrapRow : Component
{
    [SceneField] Button _button = null!;
    [SceneField] ItemIcon _icon = null!;
    [SceneField] Text _amount = null!;
    [SceneField] LocalizableText _name = null!, _description = null!;
    [SceneField] SceneObject _check = null!;
    [Inject] LocalizationManager _texts = null!;
    Func<Task>? _choose;

    protected override void Awake() => _button.Subscribe(() => _choose?.Invoke() ?? Task.CompletedTask);

    /// <param name="amount">Null where it does not matter.</param>
    public void Setup(Trap trap, int? amount, bool isChosen, Func<Task> choose)
    {
        _choose = choose;
        _icon.Setup(new GameItem { Name = trap.Name });
        _amount.Value = amount is { } left ? _texts.FormatAsNumber(Math.Max(0, left)) : "";
        (_name.IDS, _description.IDS) = (LocalizationHelper.GetTrapName(trap.Name), LocalizationHelper.GetTrapDescription(trap.Name));
        _check.SetActive(isChosen);
        _icon.Off = amount <= 0 && !isChosen; // a click tells why
    }
}
