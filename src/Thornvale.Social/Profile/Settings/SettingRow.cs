using Thornvale.Client.Ui.Settings;

namespace Thornvale.Social.Profile;

public sealed class SettingRow : Component
{
    [SceneField] ListRow _row = null!;
    [SceneField] SettingsToggle _toggle = null!;
    [Inject] IAssets _assets = null!;

    public SettingsToggle Toggle => _toggle;

    public void Setup(GameSetting setting)
    {
        (_row.TitleIds, _row.NoteIds) = ($"global.settings_window.{setting.Key}", $"global.settings_window.{setting.Key}.note");
        _row.Icon = _assets.Get<Sprite>($"setting_{setting.Key}");
        _toggle.Setup(setting.IsOn);
    }
}
