using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Now and then one of the heroes on a list blinks. Only his card is drawn anew.</summary>
public sealed class BlinkingHeroes : Component
{
    const float Every = 4, Shut = .14f;

    [Inject] AssetBundleManager _bundles = null!;
    [Inject] AssetBundleMap _map = null!;
    Sequence? _blinks;

    protected override void OnEnable() => _blinks = new Sequence().Interval(Every).Append(() => Blink().Forget()).Loops(-1);
    protected override void OnDisable() => _blinks?.Kill();

    async Task Blink()
    {
        var heroes = Object.GetAllInChildren<NewHeroCardPresenter>()
            .FindAll(hero => hero.Card.State == CardState.Normal && _map.HasSprite(AssetPaths.Eyelids(hero.AppearanceId)));
        if (heroes.Count == 0) return;
        var hero = heroes[Random.Shared.Next(heroes.Count)];
        var name = AssetPaths.Eyelids(hero.AppearanceId);
        var bundle = _map.GetBundleSprite(name);
        if (await _bundles.LoadAssetAsync<Sprite>(bundle, name, this, Lifetime) is not { } picture) return;
        try
        {
            hero.Eyelids.SetSprite(picture);
            await Game.Loop.Delay(Shut, Lifetime);
        }
        finally
        {
            hero.Eyelids.SetSprite(null);
            _bundles.UnloadAsset(bundle, name, this);
        }
    }
}
