using Thornvale.Client.Services.Sounds;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>She belongs to nobody, and sits wherever something is missing.</summary>
public sealed class Cat : Component
{
    [SceneField] Button _button = null!;
    [Inject] SoundsManager _sounds = null!;

    protected override void Awake() => _button.Subscribe(() => _sounds.PlayMarketSound(MarketSound.Cat));
}
