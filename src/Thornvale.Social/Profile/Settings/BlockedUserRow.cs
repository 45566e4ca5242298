namespace Thornvale.Social.Profile;

public sealed class BlockedUserRow : Component
{
    [SceneField] PlayerIconPresenter _player = null!;
    [SceneField] Text _name = null!;
    [SceneField] ActionButton _unblock = null!;
    Func<Task<Result>> _clicked = () => Task.FromResult(Result.Ok);

    public void Setup(BlockedUserItem user, Func<Task<Result>> unblock)
    {
        _clicked = unblock;
        _player.Setup(user.Player);
        _name.Value = Text.Escape(user.Player.Username);
    }

    protected override void Awake() => _unblock.Subscribe(() => _clicked());
}
