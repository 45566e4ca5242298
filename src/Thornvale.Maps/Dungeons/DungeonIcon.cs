using Thornvale.Client.Services.Maps;

namespace Thornvale.Maps.Dungeons;

/// <summary>A dungeon or a rift on the map, with the time that it stays open, or until it opens.</summary>
public sealed class DungeonIcon : Component, IClickable
{
    const float Delay = .4f, Duration = .9f, Large = 1.15f;
    const int DaySeconds = 86_400;

    [SceneField] Image _land = null!, _closedLand = null!, _lock = null!;
    [SceneField] Plaque _name = null!, _timer = null!;
    [SceneField] SceneObject[] _sets = null!, _dusts = null!;
    [SceneField] SceneObject _dot = null!, _light = null!;
    [SceneField] ParticleEmitter _burst = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] LocalizationManager _texts = null!;
    Region? _region;
    bool _opening;

    public string HexMapId { get; set; } = "";
    public Sprite? Picture { get; set; }
    public Button Button => Object.Get<Button>()!;

    bool HasDays => _region is { StartTimestamp: > 0 };

    protected override void Awake()
    {
        _land.Sprite = _closedLand.Sprite = Picture;
        _name.LabelIds = LocalizationHelper.RegionIconLabel(HexMapId);
    }

    /// <param name="state">Nothing for what the player does not know.</param>
    /// <param name="gearSets">What drops there, like the dusts.</param>
    public void Setup(RegionState? state, string[] gearSets, string[] dusts, bool hasChest)
    {
        _region = state?.Region;
        _dot.SetActive(hasChest);
        _sets.Fill<ColoredIcon, string>(gearSets, (icon, set) => icon.Setup(set));
        _dusts.Fill<ItemIcon, string>(dusts, (icon, dust) => icon.Setup(PinchOf(dust)));
        if (!_opening) ShowOpen(state is { RegionsLockStatus: RegionsLockStatus.Unlocked } && state.Region.IsOpened(_clock.CurrentServerTime));
        ShowTime(_clock.CurrentServerTime);
    }

    /// <summary>It stands for all of its kind.</summary>
    public static RewardItem PinchOf(string dust) => new() { Name = $"{dust}_small" };

    void ShowOpen(bool open)
    {
        _closedLand.Object.SetActive(!open);
        _closedLand.Alpha = _lock.Alpha = 1;
        _lock.Object.SetActive(!open);
        _name.Off = !open;
        _light.SetActive(open && HasDays); // it may be gone tomorrow
    }

    /// <returns>Whether it has just opened or closed.</returns>
    public bool ShowTime(long now)
    {
        _timer.Object.SetActive(HasDays && _region!.Unlocked);
        if (!HasDays || !_region!.Unlocked) return false;
        var isOpen = _region.IsOpened(now);
        var left = (isOpen ? _region.EndTimestamp : _region.StartTimestamp) - now;
        var opensSoon = !isOpen && left <= DaySeconds;
        _timer.Label = opensSoon ? $"<color=#83E073>{_texts.FormatAsTimer(left, 2)}</color>"
            : isOpen ? _texts.FormatAsTimer(left, 2) : _texts.FormatAsDaysTimeout(left);
        _timer.Off = !isOpen && !opensSoon;
        return !_opening && isOpen == _closedLand.Object.ActiveSelf;
    }

    /// <summary>The lock springs off and the colours return. What changes meanwhile leaves them alone.</summary>
    public async Task Unlock()
    {
        if (_opening) return;
        _opening = true;
        try
        {
            await Game.Loop.Delay(Delay, Lifetime);
            _burst.Play();
            Object.ToFront();
            _name.Off = false;
            await new Sequence().Insert(0, Rect.ScaleTo(Large, Duration / 2).Loops(2, LoopKind.Yoyo)).Insert(0, _closedLand.FadeTo(0, Duration))
                .Insert(Duration / 2, _lock.FadeTo(0, Duration / 2)).Wait(Lifetime);
            ShowOpen(true);
        }
        finally { _opening = false; }
    }
}
