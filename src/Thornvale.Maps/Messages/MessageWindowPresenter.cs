using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Maps.Messages;

public sealed class MessageWindowPresenter : WindowPresenter<MessageWindow>
{
    [SceneField] Text _message = null!;
    [SceneField] ImageFromUrl _banner = null!;
    [SceneField] PrizeList _rewards = null!;
    [SceneField] ActionButton _ok = null!;
    [Inject] LocalizationManager _texts = null!;

    protected override void Close() => Model.Close();

    protected override void BindModel()
    {
        base.BindModel();
        Frame.Title = _texts.GetTextOrWords(Model.Title);
        _message.Value = _texts.GetTextOrWords(Model.Message);
        DisposeOnUnbind(_banner.SetupOrDisable(Model.BannerUrl));
        _rewards.Object.SetActive(Model.Rewards.Count > 0);
        _rewards.SetPrizeList(Model.Rewards, Model.ShowTooltip);
        DisposeOnUnbind(_ok.Subscribe(Model.Close));
    }

    protected override void UnbindModel() => _rewards.Clear();
}
