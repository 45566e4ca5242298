using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Windows;

public sealed class GuildNoticePresenter : PanelBase<GuildNotice>
{
    [SceneField] ImageFromBundle2 _banner = null!;
    [SceneField] Text _name = null!, _words = null!;

    protected override void BindModel()
    {
        _banner.Setup(AssetPaths.GuildBanner(Model.Banner));
        _name.Value = Text.Escape(Model.GuildName);
        _words.SetText(Model.Words);
    }
}
