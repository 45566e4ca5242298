using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Guilds.War;

public sealed class GuildWarShopPanelPresenter : PanelBase<GuildWarShopPanel>
{
    [SceneField] GenericTabBarPresenter _tabBar = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] CurrencyPill _coins = null!;
    [SceneField] ExclusivePanelManager _content = null!;
    [Inject] LocalizationManager _texts = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.TabBar, _tabBar);
        RegisterPresenter(model => model.WebContent, _help);
        RegisterDataPresenter(_content);
    }

    protected override void BindModel()
    {
        _content.InitializeWith(Model.Content);
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _coins.Value = _texts.FormatAsCurrency(Model.GuildCoins);
        if (IsActive && _content.TargetPanel != Model.Content) _content.SwitchTo(Model.Content).Forget();
    }

    /// <summary>Another tab may have been chosen while the screen was on its way.</summary>
    public override void Activate()
    {
        base.Activate();
        Refresh();
    }
}
