using Thornvale.Core.Net.Rest;

namespace Thornvale.Client.Tests.App;

public class UserAccountTests
{
    const string DeviceKey = UserAccount._KEY_NAME_DEVICE_INSTALLATION_ID;

    readonly SettingsStore _store = new();
    readonly GameApiConfig _server = new("https://game.example");
    readonly UserAccount _account;

    public UserAccountTests() => _account = Restart();

    UserAccount Restart()
    {
        var account = new UserAccount(_store, _server, TimeProvider.System, new MemoryLog());
        account.Load();
        return account;
    }

    static Account Player(int id, int standsInFor = 0) => new() { User = new User { UserId = id, OriginalUserId = standsInFor } };

    [Fact]
    public void A_player_who_leaves_a_linked_account_returns_to_his_own()
    {
        Assert.Equal((false, false, true), (_account.HasInstallationId, _account.Created, _account.IsDeviceAccount));
        _account.UpdateWithInstallationId(Player(5), "own");
        _account.Clear();
        _account.UpdateWithInstallationIdAndSocialLink(Player(6), "linked", hasLink: true);
        var restarted = Restart();
        Assert.Equal((6, "linked", true), (restarted.UserId, restarted.InstallationId, restarted.HasDefaultSocialLink));

        restarted.Clear();
        restarted.RestoreDeviceInstallationId();
        Assert.Equal(("own", true), (Restart().InstallationId, Restart().DisabledDefaultSocialLink));

        restarted.UpdateDefaultSocialLink(true); // now it can be played elsewhere
        Assert.False(_store.Has(DeviceKey));
    }

    [Fact]
    public void Each_server_has_an_account_of_its_own()
    {
        _account.UpdateWithInstallationIdAndSocialLink(Player(5, standsInFor: 7), "first", hasLink: true);
        Assert.Equal((-1, true), (_account.AnalyticsUserId, _account.IsDropinRedirect));
        _account.ChangeTo("http://127.0.0.1:9000", "second");
        Assert.Equal((true, false, 0), (_account.HasCustomServerInfo, _account.HasDefaultSocialLink, _account.UserId));
        _account.UpdateWithInstallationId(Player(6), "second");
        _account.Clear(); // whatever happens there

        _account.ChangeTo(GameApiConfig.PRODUCTION, "first");
        foreach (var account in new[] { _account, Restart() })
            Assert.Equal((5, "first", true, false), (account.UserId, account.InstallationId, account.HasDefaultSocialLink, account.HasCustomServerInfo));
    }

    [Fact]
    public void A_new_account_that_was_begun_in_another_window_is_played_here_too()
    {
        var folder = Directory.CreateTempSubdirectory("thornvale-account-");
        var (here, there) = (Open(), Open());
        here.UpdateWithInstallationId(Player(5), "old");
        there.Load();
        there.Clear();
        there.UpdateWithInstallationId(Player(6), "new");
        here.Load();
        Assert.Equal((6, "new"), (here.UserId, here.InstallationId));
        folder.Delete(recursive: true);

        UserAccount Open() => new(new(Path.Combine(folder.FullName, "settings.json")), _server, TimeProvider.System, new MemoryLog());
    }

    [Fact]
    public void No_copy_of_the_settings_brings_back_an_account_that_the_player_has_left()
    {
        var folder = Directory.CreateTempSubdirectory("thornvale-account-");
        var file = Path.Combine(folder.FullName, "settings.json");
        var account = Open();
        account.UpdateWithInstallationId(Player(5), "own");
        account.UpdateWithInstallationIdAndSocialLink(Player(6), "linked", hasLink: true);
        account.Clear();
        account.RestoreDeviceInstallationId();
        File.WriteAllText(file, "");
        Assert.Equal("own", Open().InstallationId);
        folder.Delete(recursive: true);

        UserAccount Open()
        {
            var account = new UserAccount(new(file), _server, TimeProvider.System, new MemoryLog());
            account.Load();
            return account;
        }
    }

    [Fact]
    public void An_unreadable_account_falls_back_to_that_of_the_computer()
    {
        _account.UpdateWithInstallationId(Player(5), "own");
        _store.SetString(UserAccount._KEY_NAME_LOCAL_INFO, "{ \"InstallationId\": ");
        _store.SetString(UserAccount._KEY_NAME_USER, "[]");
        Assert.Equal(("own", 0), (Restart().InstallationId, Restart().UserId));
    }
}
