namespace Thornvale.Shop;

/// <summary>The merchant and what stands on his counter. Now and then something moves, and all of it sounds when it is touched.</summary>
public sealed class MarketStall : Component, IUpdate
{
    const float Pause = 7;

    [SceneField] SceneObject _assistant = null!, _violetPotion = null!, _bluePotion = null!, _scroll = null!;
    [Inject] SoundsManager _sounds = null!;
    readonly Client.Ui.Widgets.Timer _pause = new(Pause, true);

    protected override void Awake()
    {
        (SceneObject Thing, Action Sound)[] things =
        [
            (_assistant, _sounds.PlayShopkeeperSound),
            (_violetPotion, () => _sounds.PlayMarketSound(MarketSound.VioletPotion)),
            (_bluePotion, () => _sounds.PlayMarketSound(MarketSound.BluePotion)),
            (_scroll, () => _sounds.PlayMarketSound(MarketSound.Scroll)),
        ];
        foreach (var (thing, sound) in things) thing.Get<Button>()!.Subscribe(() => Move(thing, sound));
        var next = 0;
        _pause.OnTimeEllapsed += () =>
        {
            var (thing, sound) = things[next++ % things.Length];
            Move(thing, sound);
            _pause.Restart();
        };
    }

    public void Update(float dt) => _pause.Update(dt);

    static void Move(SceneObject thing, Action sound)
    {
        sound();
        thing.Rect.KillTweens(complete: true);
        thing.Rect.Punch(new(0, 14), .4f);
    }
}
