namespace Thornvale.Battles.Units.Enemies;

/// <summary>The marks over an enemy: it acts, or it fights on in overkill.</summary>
public sealed class EnemyIconsComponent : Component
{
    const float AttackerIconFadeDuration = .3f;
    [SceneField] Image _attackerIcon = null!;
    [SceneField] Button _overkillInfoButton = null!;
    Action? _onOverkillInfo;

    protected override void Awake() => _overkillInfoButton.Clicked += () => _onOverkillInfo?.Invoke();

    public void Setup(bool overkill, Action onOverkillInfo)
    {
        _onOverkillInfo = onOverkillInfo;
        _attackerIcon.Alpha = 0;
        OnStatusChange(overkill);
    }

    public void OnStatusChange(bool overkillStatus) => _overkillInfoButton.Object.SetActive(overkillStatus);
    public Tween OnSelectAttacker() => _attackerIcon.FadeTo(1, AttackerIconFadeDuration);
    public Tween OnDeselectAttacker() => _attackerIcon.FadeTo(0, AttackerIconFadeDuration);
}
