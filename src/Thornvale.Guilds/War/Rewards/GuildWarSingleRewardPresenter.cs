namespace Thornvale.Guilds.War;

/// <summary>A place in the vault with a chest of the guild, and whoever has opened it. It jumps when it opens.</summary>
public sealed class GuildWarSingleRewardPresenter : Component
{
    [SceneField] Image _chest = null!;
    [SceneField] SceneObject _content = null!, _glow = null!, _checkMark = null!;
    [SceneField] PlayerIconPresenter _opener = null!;
    [SceneField] Text _nickname = null!;
    [SceneField] Button _button = null!;
    [Inject] IAssets _assets = null!;
    [Inject] WarMemberWindows _members = null!;
    GuildWarSingleReward? _reward;
    Func<GuildWarSingleReward, Task>? _clicked;

    protected override void Awake()
    {
        _button.Subscribe(() => _clicked!(_reward!));
        _opener.Subscribe(() => _members.Open(_reward!.Opener!.UserId));
    }

    /// <param name="reward">Nothing for a free place.</param>
    public void Show(GuildWarSingleReward? reward, Func<GuildWarSingleReward, Task> clicked)
    {
        _content.SetActive(reward != null);
        _button.Interactable = reward != null;
        if (reward == null) return;
        var opens = _reward is { IsOpen: false } before && reward.IsOpen && (before.WarId, before.Index) == (reward.WarId, reward.Index);
        (_reward, _clicked) = (reward, clicked);
        _chest.Sprite = _assets.Get<Sprite>(reward.Picture);
        _glow.SetActive(reward is { IsOpen: false, CanUserOpen: true });
        _checkMark.SetActive(reward.IsOpen);
        _nickname.Value = Text.Escape(reward.PlayerName);
        _opener.Object.SetActive(reward.Opener != null);
        if (reward.Opener is { } opener) _opener.Setup(opener.Profile);
        if (!opens) return;
        _chest.Rect.PunchScale(.3f, .6f, 3);
        _checkMark.Rect.ScaleTo(1, .4f).From(new(1.5f)).Ease(Eases.OutBack);
    }
}
