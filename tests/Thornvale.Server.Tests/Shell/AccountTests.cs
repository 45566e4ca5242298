using Thornvale.Client.App;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Shared;

namespace Thornvale.Server.Tests.Shell;

/// <summary>What a player can do with his account, with stand-ins for the sign-in services.</summary>
public sealed class AccountTests : IDisposable, IUserConfirm
{
    readonly RunningShell _shell = new();
    readonly List<UserConfirmQuestion> _questions = [];
    bool _answer;

    AccountLifeCycle LifeCycle => _shell.App.Get<AccountLifeCycle>();
    UserAccount Account => _shell.App.Get<UserAccount>();

    Task<bool> IUserConfirm.GetAnswer(UserConfirmQuestion question, CancellationToken token)
    {
        _questions.Add(question);
        return Task.FromResult(_answer);
    }

    void Play(bool standIns = true)
    {
        _shell.Launch(new() { StandIns = standIns });
        Assert.True(_shell.Load().Success);
    }

    T Do<T>(Func<Task<T>> action)
    {
        T result = default!;
        _shell.Run(async () => result = await action());
        return result;
    }

    /// <summary>The player leaves, and starts again as the game does after that.</summary>
    void LogOut()
    {
        _shell.Run(LifeCycle.LogOutAndDiscardAccount);
        _shell.Run(_shell.LifeCycle.FullReconnect);
        Assert.True(_shell.Connected);
    }

    [Fact]
    public void Without_services_the_account_belongs_to_the_computer()
    {
        Play(standIns: false);
        Assert.Equal((true, true), (Account.IsDeviceAccount, Account.DisabledDefaultSocialLink));
        Assert.Equal(AccountLinkResult.FAILED, Do(() => LifeCycle.LinkFacebook(this)));
        Assert.Empty(_shell.Errors);
    }

    [Fact]
    public void A_linked_account_is_found_again_and_the_player_chooses_when_two_want_one_identity()
    {
        Play(standIns: false);
        var first = Account.UserId;
        Play();
        Assert.Equal(AccountLinkResult.SUCCEEDED, Do(() => LifeCycle.LinkFacebook(this)));
        // He plays on in the same session.
        Assert.True(Do(() => _shell.App.Get<SetGamePropertiesMessage>().SendAsync(new() { GameProperties = new() { ["mark"] = 1 } })).Success);

        LogOut();
        var second = Account.UserId;
        Assert.NotEqual(first, second);
        Assert.Equal(0, _shell.App.Get<Gamestate>().GameProperties.GetInt("mark"));
        Assert.Equal(AccountLinkResult.USER_CANCELLED, Do(() => LifeCycle.LinkFacebook(this)));
        Assert.Equal((second, false), (Account.UserId, Account.HasFacebookLink));

        _answer = true;
        Assert.Equal(AccountLinkResult.RESTORED_ACCOUNT, Do(() => LifeCycle.LinkFacebook(this)));
        Assert.Equal([UserConfirmQuestion.USE_EXISTING_FB_ACCOUNT, UserConfirmQuestion.USE_EXISTING_FB_ACCOUNT], _questions);
        _shell.Until(() => _shell.Connected);
        Assert.Equal((first, true), (Account.UserId, Account.HasFacebookLink));
        Assert.Equal(1, _shell.App.Get<Gamestate>().GameProperties.GetInt("mark"));

        Assert.True(Do(LifeCycle.UnlinkFacebook));
        Assert.True(Account.IsDeviceAccount);
    }

    [Fact]
    public void The_default_service_brings_a_player_to_a_new_computer_without_asking()
    {
        Play();
        var player = Account.UserId;
        Assert.True(Account.HasDefaultSocialLink);
        _shell.Settings.Delete("LocalInfo", "User", "DeviceInstallationId");
        Play();
        Assert.Equal(player, Account.UserId);
        Assert.Empty(_questions);
    }

    [Fact]
    public void A_day_later_the_account_can_still_be_deleted_but_only_by_the_server()
    {
        Play(standIns: false);
        var (player, installation) = (Account.UserId, Account.InstallationId);
        _shell.Game.Loop.Run(() => _shell.Game.Loop.Delay(25 * 3600), dt: 60, limit: 26 * 3600);
        Assert.False(Account.HasValidAuthToken);
        _shell.StopServer();
        Assert.False(Do<Result>(LifeCycle.DeleteAccount).Success);
        Assert.Equal(player, Account.UserId);

        _shell.StartServer();
        Assert.True(Do<Result>(LifeCycle.DeleteAccount).Success);
        Assert.False(Account.Created);
        _shell.Run(_shell.LifeCycle.FullReconnect);
        Assert.NotEqual(player, Account.UserId);
        Assert.Equal(installation, Account.InstallationId); // friends' worlds know him by it
    }

    public void Dispose() => _shell.Dispose();
}
