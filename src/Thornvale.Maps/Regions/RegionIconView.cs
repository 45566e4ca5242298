using Thornvale.Client.Services.Maps;

namespace Thornvale.Maps.Regions;

/// <summary>A region on the map: its piece of the land with its name, the stars won there, and the gear that drops.</summary>
public sealed class RegionIconView : Component, IClickable
{
    const float Delay = .4f, Large = 1.16f, Colouring = 2.2f;

    [SceneField] Image _land = null!, _closedLand = null!, _lock = null!;
    [SceneField] Plaque _name = null!;
    [SceneField] RegionProgressionPresenter _progression = null!;
    [SceneField] SceneObject[] _sets = null!;
    [SceneField] ParticleEmitter _sparks = null!, _burst = null!;
    [Inject] SoundsManager _sounds = null!;
    Sequence? _unlocking;

    public string HexMapId { get; set; } = "";
    public Sprite? Picture { get; set; }

    /// <summary>What is open, where something that moves stands on it in place of the picture's.</summary>
    public Sprite? Ground { get; set; }
    public Button Button => Object.Get<Button>()!;

    protected override void Awake()
    {
        (_land.Sprite, _closedLand.Sprite) = (Ground ?? Picture, Picture);
        _name.LabelIds = LocalizationHelper.RegionIconLabel(HexMapId);
    }

    public void Setup(RegionState state, string[] gearSets, bool canBeClaimed)
    {
        _unlocking?.Kill(complete: true);
        var unlocked = state.RegionsLockStatus == RegionsLockStatus.Unlocked;
        _sets.Fill<ColoredIcon, string>(unlocked ? gearSets : [], (icon, set) => icon.Setup(set));
        SetState(unlocked, state.Region, canBeClaimed);
    }

    void SetState(bool unlocked, Region region, bool canBeClaimed)
    {
        _progression.Object.SetActive(unlocked);
        _progression.SetValue(region.Progress, region.CompletedGrades, region.TotalGrades, canBeClaimed);
        _closedLand.Object.SetActive(!unlocked);
        _lock.Object.SetActive(!unlocked);
        _closedLand.Alpha = _lock.Alpha = 1;
        _name.Off = !unlocked;
    }

    /// <summary>The region lights up and keeps its colours.</summary>
    public async Task Unlock()
    {
        await Game.Loop.Delay(Delay, Lifetime);
        _sounds.PlayUISound(UISoundId.UnlockRegion);
        await Play(Bounce().Insert(.5f, _closedLand.FadeTo(0, Colouring)).Insert(.5f, _lock.FadeTo(0, .5f)).Insert(.5f, () => _name.Off = false));
    }

    /// <summary>The region shows itself; a closed one has its colours for a moment.</summary>
    public async Task HintUnlocking(RegionsLockStatus status)
    {
        await Game.Loop.Delay(Delay, Lifetime);
        var hint = Bounce();
        if (status == RegionsLockStatus.Locked) _ = hint.Insert(.5f, _closedLand.FadeTo(0, .5f)).Insert(1.5f, _closedLand.FadeTo(1, .5f));
        await Play(hint);
    }

    Sequence Bounce()
    {
        Object.ToFront();
        _sparks.Play();
        return new Sequence().Insert(.1f, Rect.ScaleTo(Large, .5f).Ease(Eases.OutCubic)).Insert(.8f, Rect.ScaleTo(1, .15f).Ease(Eases.InCirc))
            .Insert(.95f, _burst.Play);
    }

    async Task Play(Sequence sequence)
    {
        _unlocking = sequence;
        await sequence.Wait(Lifetime);
        _unlocking = null;
    }
}
