using Thornvale.Client.Ui.Settings;

namespace Thornvale.Battles.Window.Windows;

public sealed class GameplaySettingsWindowPresenter : WindowPresenter<GameplaySettingsWindow>
{
    [SceneField] SettingsToggle _sounds = null!, _music = null!, _chevrons = null!, _hints = null!, _globalChat = null!, _battleChat = null!;
    [SceneField] ActionButton _instructions = null!, _quit = null!;
    [SceneField] Text _version = null!;

    protected override void Close() => Model.CloseAction();

    public override void Initialize() => _version.Value = BuildVersion.FormattedVersion;

    protected override void BindModel()
    {
        base.BindModel();
        Show((toggle, on) => toggle.Setup(on));
        Model.OnChange += Refresh;
        DisposeOnUnbind(_sounds.Subscribe(Model.ToggleSoundsAction));
        DisposeOnUnbind(_music.Subscribe(Model.ToggleMusicAction));
        DisposeOnUnbind(_chevrons.Subscribe(Model.ChevronsToggleAction));
        DisposeOnUnbind(_hints.Subscribe(Model.HintsToggleAction));
        DisposeOnUnbind(_globalChat.Subscribe(Model.GlobalChatToggleAction));
        DisposeOnUnbind(_battleChat.Subscribe(Model.BattleChatToggleAction));
        DisposeOnUnbind(_instructions.Subscribe(Model.DisplayInstructionsAction));
        DisposeOnUnbind(_quit.Subscribe(Model.QuitAction));
        _quit.Interactable = Model.AllowSurrender;
    }

    protected override void UnbindModel() => Model.OnChange -= Refresh;

    void Refresh() => Show((toggle, on) => toggle.Refresh(on));

    void Show(Action<SettingsToggle, bool> show)
    {
        var settings = Model.Settings;
        show(_sounds, settings.SoundsEnabled);
        show(_music, settings.MusicEnabled);
        show(_chevrons, settings.ChevronsEnabled);
        show(_hints, settings.HintsEnabled);
        show(_globalChat, settings.GlobalChatEnabled);
        show(_battleChat, settings.BattleChatEnabled);
    }
}
