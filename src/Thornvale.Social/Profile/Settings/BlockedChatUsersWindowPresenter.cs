namespace Thornvale.Social.Profile;

public sealed class BlockedChatUsersWindowPresenter : WindowPresenter<BlockedChatUsersWindow>
{
    [SceneField] RecycledRows _users = null!;
    [SceneField] Template _user = null!;
    [SceneField] SceneObject _nobody = null!;

    public override void Initialize()
    {
        base.Initialize();
        _users.SetViews<BlockedUserRow, BlockedUserItem>(_user, (row, user) => row.Setup(user, () => Model.Unblock(user.UserId)));
    }

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        var users = Model.Items;
        _nobody.SetActive(users.Count == 0);
        _users.SetContent(users, user => user.UserId);
    }
}
