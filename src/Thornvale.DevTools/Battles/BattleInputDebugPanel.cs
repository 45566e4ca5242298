using System.Text;
using SkiaSharp;

namespace Thornvale.DevTools;

/// <summary>Three lamps tell why the player may move now, or may not; a click writes into the log who holds the gate.</summary>
public sealed class BattleInputDebugPanel : PanelBase<InputHandler>, IUpdate
{
    static readonly SKColor Yes = new(0, 255, 0), No = new(255, 0, 0);
    [SceneField] Image _active = null!, _enabled = null!, _blocked = null!;
    [SceneField] Button _printButton = null!;

    protected override void BindModel() => DisposeOnUnbind(_printButton.Subscribe(Print));

    public void Update(float dt)
    {
        if (!HasModel) return;
        _active.Color = Model.Active ? Yes : No;
        _enabled.Color = Model.Activators.Count > 0 ? Yes : No;
        _blocked.Color = Model.Blockers.Count > 0 ? SKColors.Black : SKColors.White;
    }

    void Print()
    {
        var text = new StringBuilder($"[BATTLE] INPUT: {(Model.Active ? "ACTIVE" : "DISABLED")}\nActivators: ({Model.Activators.Count})\n");
        foreach (var activator in Model.Activators) text.Append($"- {activator}\n");
        text.Append($"\nBlockers: ({Model.Blockers.Count})\n");
        foreach (var blocker in Model.Blockers) text.Append($"- {blocker}\n");
        Game.Log.Info(text.ToString());
    }
}
