using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Heroes.Index.Catalogue;

/// <summary>A relic in the book, grey until the player has found it.</summary>
public sealed class RelicsIndexCardItemPresenter : Component
{
    [SceneField] Button _button = null!;
    [SceneField] ItemIcon _icon = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] SceneObject _missing = null!;
    [SceneField] DotNotificationComponent _news = null!;
    [Inject] ItemLooks _looks = null!;
    Action? _clicked;

    protected override void Awake() => _button.Subscribe(() => _clicked?.Invoke());

    public void Setup(RelicState relic, Action<RelicState> clicked)
    {
        _clicked = () => clicked(relic);
        _icon.Setup(_looks.OfRelic(relic.Id));
        _icon.Off = !relic.Unlocked;
        _name.IDS = LocalizationHelper.RelicName(relic.Config.Name);
        _missing.SetActive(!relic.Unlocked);
        _news.Setup(relic.IsNew);
    }
}
