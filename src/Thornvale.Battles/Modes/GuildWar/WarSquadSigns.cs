namespace Thornvale.Battles.Modes.GuildWar;

/// <summary>What is the matter with the squad over there. A tap explains it.</summary>
public sealed class WarSquadSigns : Component
{
    [SceneField] Button _trap = null!, _weary = null!;
    [SceneField] ItemIcon _trapIcon = null!;
    [SceneField] LocalizableText _trapName = null!, _wearyName = null!;
    [Inject] ToastManager2 _toasts = null!;
    [Inject] WindowStack _windowStack = null!;
    WarSquadNotes? _notes;

    protected override void Awake()
    {
        _trap.Clicked += () => _toasts.Show(new Toast { Description = LocalizationHelper.GetTrapDescription(_notes!.TrapId) });
        _weary.Clicked += () => _windowStack.Push(new HandicapInfoWindow(_windowStack, _notes!.UseCount)).Forget();
    }

    public void Setup(WarSquadNotes notes)
    {
        _notes = notes;
        Show(_trap, _trapName, notes.TrapId);
        Show(_weary, _wearyName, notes.Weariness);
        if (notes.TrapId != "") _trapIcon.Setup(new GameItem { Name = notes.TrapId });
    }

    static void Show(Button button, LocalizableText name, string id)
    {
        button.Object.SetActive(id != "");
        if (id != "") name.IDS = LocalizationHelper.GetTrapName(id);
    }
}
