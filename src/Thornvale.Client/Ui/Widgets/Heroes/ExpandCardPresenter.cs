using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>The last card of a collection: more places for a price.</summary>
public sealed class ExpandCardPresenter : Component
{
    [SceneField] Button _button = null!;
    [SceneField] LocalizableText _label = null!;
    [SceneField] PriceTag _price = null!;
    [Inject] LocalizationManager _localizationManager = null!;
    [Inject] IAssets _assets = null!;

    public Func<Task>? Clicked { get; set; }

    public void Setup(int places, Price price)
    {
        _label.SetParameters([_localizationManager.FormatAsRawNumber(places)]);
        (_price.Icon, _price.IconValue) = (_assets.Get<Sprite>(AssetPaths.ItemIconSmall(price.CurrencyItem)), _localizationManager.FormatAsNumber(price.Cost));
    }

    protected override void Awake() => _button.Subscribe(() => Clicked?.Invoke() ?? Task.CompletedTask);
}
