using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Gallery;

/// <summary>A page of the gallery: bars of screens, and those that count. Every few seconds the counted values change.</summary>
public sealed class BarsGallery : Component
{
    const int Max = 1000;
    [SceneField] SegmentsBarPresenter[] _health = [];
    [SceneField] ShieldBarPresenter _shield = null!;

    protected override void Awake()
    {
        foreach (var (index, bar) in _health.Index()) bar.Initialize(Max, (TileColor)(2 * index + 1));
        _shield.Initialize(Max);
        Change().Forget();
    }

    async Task Change()
    {
        for (int round = 0; ; round++)
        {
            var low = round % 2 == 0;
            foreach (var bar in _health) bar.UpdateStats(low ? 450 : 900, instant: false);
            _shield.UpdateStats(low ? 600 : 150, instant: false);
            await Game.Loop.Delay(2.2, Lifetime);
        }
    }
}
