namespace Thornvale.Social.Profile;

public sealed class GameSettingsPanelPresenter : PanelBase<GameSettingsPanel>
{
    /// <summary>With the room above it.</summary>
    const float BarBelow = 188;

    [SceneField] RectTransform _rows = null!, _settings = null!;
    [SceneField] Template _row = null!;
    [SceneField] ListRow _language = null!, _blockedUsers = null!;
    [SceneField] ActionButton _languageButton = null!, _blockedUsersButton = null!;
    [SceneField] Attendant _stagehand = null!;
    readonly List<SettingRow> _switches = [];

    public override void Initialize() => _stagehand.Room = () => Rect.Size.Y - BarBelow + _rows.AnchoredPosition.Y - _rows.Size.Y;

    protected override void BindModel()
    {
        while (_switches.Count < Model.Settings.Count) _switches.Add(_row.Instantiate<SettingRow>(_settings.Object));
        foreach (var (row, setting) in _switches.Zip(Model.Settings))
        {
            row.Setup(setting);
            DisposeOnUnbind(row.Toggle.Subscribe(on => Model.Switch(setting.Key, on)));
        }
        DisposeOnUnbind(_languageButton.Subscribe(Model.ChooseLanguage));
        DisposeOnUnbind(_blockedUsersButton.Subscribe(Model.ShowBlockedUsers));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        foreach (var (row, setting) in _switches.Zip(Model.Settings)) row.Toggle.Refresh(setting.IsOn);
        _blockedUsers.Object.SetActive(Model.CanBlockUsers);
        _language.Object.SetActive(Model.CanChangeLanguage);
        _language.NoteIds = $"global.settings_window.language.{Model.Language}";
    }
}
