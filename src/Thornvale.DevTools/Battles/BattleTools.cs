using Thornvale.Battles.Window;

namespace Thornvale.DevTools;

/// <summary>Lays the tools over every battle, whichever mode it belongs to.</summary>
public sealed class BattleTools : Component
{
    [SceneField] ExclusivePanelManager _slot = null!;
    [SceneField] BattlefieldDebugPanelPresenter _tools = null!;
    [Inject] ExclusivePanelManager _screen = null!;
    [Inject] Func<GenericBattlefieldPanel, BattlefieldDebugPanel> _createTools = null!;

    protected override void Awake()
    {
        _slot.PresenterMap.Register<BattlefieldDebugPanel>(_tools);
        _slot.Bind();
        _slot.Activate();
        _screen.Changed += Follow;
    }

    protected override void OnDestroy() => _screen.Changed -= Follow;

    void Follow(object? panel) => _slot.SwitchTo(panel is GenericBattlefieldPanel battle ? _createTools(battle) : null).Forget();
}
