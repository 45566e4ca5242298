namespace Thornvale.Guilds.War;

/// <summary>A chest of the guild with whoever has opened it. It jumps when it opens.</summary>
public sealed class GuildWarSingleRewardPresenter : Component
{
    [SceneField] Image _chest = null!;
    [SceneField] SceneObject _glow = null!, _checkMark = null!;
    [SceneField] Text _nickname = null!;
    [SceneField] Button _button = null!;
    [Inject] IAssets _assets = null!;
    GuildWarSingleReward? _reward;
    Func<GuildWarSingleReward, Task>? _clicked;

    protected override void Awake() => _button.Subscribe(() => _clicked!(_reward!));

    public void Show(GuildWarSingleReward reward, Func<GuildWarSingleReward, Task> clicked)
    {
        var opens = _reward is { IsOpen: false } before && reward.IsOpen && (before.WarId, before.Index) == (reward.WarId, reward.Index);
        (_reward, _clicked) = (reward, clicked);
        _chest.Sprite = _assets.Get<Sprite>(reward.Picture);
        _glow.SetActive(reward is { IsOpen: false, CanUserOpen: true });
        _checkMark.SetActive(reward.IsOpen);
        _nickname.Value = Text.Escape(reward.PlayerName);
        if (!opens) return;
        _chest.Rect.PunchScale(.3f, .6f, 3);
        _checkMark.Rect.ScaleTo(1, .4f).From(new(1.5f)).Ease(Eases.OutBack);
    }
}
