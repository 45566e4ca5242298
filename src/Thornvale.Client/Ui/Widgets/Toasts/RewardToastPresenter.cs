using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Widgets;

public sealed class RewardToastPresenter : PanelBase<RewardToast>
{
    [SceneField] Text _message = null!;
    [SceneField] ItemRow _items = null!;
    [Inject(Optional = true)] SoundsManager? _sounds = null; // the gallery is silent

    protected override void BindModel()
    {
        _message.Value = Model.Description;
        _items.Setup(Model.Items);
        _sounds?.PlayGameplaySound(GameplaySound.CoinPickUp);
    }

    protected override void UnbindModel() => _items.Clear();
}
