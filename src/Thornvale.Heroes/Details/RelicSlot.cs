namespace Thornvale.Heroes.Details;

/// <summary>The place for a hero's relic.</summary>
public sealed class RelicSlot : Component
{
    [SceneField] ItemIcon _relic = null!;
    [SceneField] SceneObject _plus = null!;
    [SceneField] LongPressButton _button = null!;
    [Inject] ItemLooks _looks = null!;

    public Func<Task>? Clicked { get; set; }
    public Func<Task>? LongPressed { get; set; }

    public void Setup(CreatureRelic? relic)
    {
        _relic.Object.SetActive(relic != null);
        _plus.SetActive(relic == null);
        if (relic != null) _relic.Setup(_looks.OfRelic(relic.ConfigId, relic.Level));
    }

    protected override void Awake()
    {
        _button.Subscribe(() => Clicked?.Invoke() ?? Task.CompletedTask);
        _button.SubscribeLongPress(() => LongPressed?.Invoke() ?? Task.CompletedTask);
    }
}
