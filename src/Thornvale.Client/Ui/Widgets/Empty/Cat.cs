using Thornvale.Client.Services.Sounds;

namespace Thornvale.Shop;

/// <summary>She belongs to nobody.</summary>
public sealed class MarketCat : Component
{
    [SceneField] Button _button = null!;
    [Inject] SoundsManager _sounds = null!;

    protected override void Awake() => _button.Subscribe(() => _sounds.PlayMarketSound(MarketSound.Cat));
}
