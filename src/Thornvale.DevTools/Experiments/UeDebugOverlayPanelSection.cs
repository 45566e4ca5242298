using SkiaSharp;
using Thornvale.Client.Services.Experiments;

namespace Thornvale.DevTools;

/// <summary>Which version of each part of the interface the player sees, and where he is. Only experiments show it.</summary>
public sealed class UeDebugOverlayPanelSection : Component, IUpdate
{
    const int LongestName = 10;
    static readonly SKColor Grey = new(128, 128, 128), Green = new(0, 255, 0), Red = new(255, 0, 0);

    [SceneField] SceneObject _items = null!;
    [SceneField] Template _cell = null!;
    [Inject] UeQorService _service = null!;
    readonly List<DebugCell> _cells = [];

    protected override void Awake()
    {
        for (var functional = UeFunctional.NONE + 1; functional < UeFunctional.LAST; functional++) _cells.Add(_cell.Instantiate<DebugCell>(_items));
        Lifetime.Register(_service.Subscribe(Refresh).Dispose);
        Refresh();
    }

    void Refresh() => _items.SetActive(_service.ControlFeatures);

    public void Update(float dt)
    {
        if (!_service.ControlFeatures) return;
        foreach (var (index, cell) in _cells.Index())
        {
            var functional = (UeFunctional)index;
            var name = $"{functional}".ToLowerInvariant();
            cell.Show(_service.GetStatus(functional) switch { > 0 => Green, 0 => Red, _ => Grey }, name[..Math.Min(name.Length, LongestName)],
                faded: functional != _service.GetActiveFunctional());
        }
    }
}
