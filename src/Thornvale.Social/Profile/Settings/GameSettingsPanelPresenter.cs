using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Social.Profile;

public sealed class GameSettingsPanelPresenter : PanelBase<GameSettingsPanel>
{
    [SceneField] RectTransform _settings = null!;
    [SceneField] Template _row = null!;
    [SceneField] ListRow _language = null!, _blockedUsers = null!;
    [SceneField] ActionButton _languageButton = null!, _blockedUsersButton = null!;
    readonly List<SettingRow> _rows = [];

    protected override void BindModel()
    {
        while (_rows.Count < Model.Settings.Count) _rows.Add(_row.Instantiate<SettingRow>(_settings.Object));
        foreach (var (row, setting) in _rows.Zip(Model.Settings))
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
        foreach (var (row, setting) in _rows.Zip(Model.Settings)) row.Toggle.Refresh(setting.IsOn);
        _blockedUsers.Object.SetActive(Model.CanBlockUsers);
        _language.Object.SetActive(Model.CanChangeLanguage);
        _language.NoteIds = $"global.settings_window.language.{Model.Language}";
    }
}
