using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Windows;

public sealed class GuildNoticePresenter : PanelBase<GuildNotice>
{
    [SceneField] ImageFromBundle2 _banner = null!;
    [SceneField] Image _glow = null!;
    [SceneField] Sprite _good = null!, _bad = null!;
    [SceneField] Text _name = null!, _words = null!;

    protected override void BindModel()
    {
        _banner.Setup(AssetPaths.GuildBanner(Model.Banner));
        _glow.SetSprite(Model.IsGood switch { true => _good, false => _bad, null => null });
        _name.Value = Text.Escape(Model.GuildName);
        _words.SetText(Model.Words);
    }
}
