using Newtonsoft.Json.Linq;
using Thornvale.Client.App;

namespace Thornvale.Server.Tests.Shell;

public sealed class StartAnalyticsTests : IDisposable
{
    readonly RunningShell _shell = new();

    public void Dispose() => _shell.Dispose();

    [Fact]
    public void Each_step_of_a_start_is_reported_but_not_what_opens_the_account()
    {
        _shell.Launch(developer: new(true, _shell.Folder));
        Assert.True(_shell.Load().Success);

        using var reader = new StreamReader(new FileStream(Path.Combine(_shell.Folder, "events.log"), FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        var log = reader.ReadToEnd();
        var names = log.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => (string)JObject.Parse(line[line.IndexOf('{')..])["Event_name"]!).ToArray();
        Assert.Equal(["health_check_end", "account_init_end", "kiv_connection_init_end", "apps_flyer_init_end", "firebase_init_end", "iap_service_init_end", "services_init_end"],
            names.Where(name => name.EndsWith("_end") && !name.StartsWith("assets"))); // pictures come beside the rest
        Assert.Equal(5, names.Count(name => name == "action_result_success"));

        var account = _shell.App.Get<UserAccount>();
        Assert.DoesNotContain(account.InstallationId!, log);
        Assert.DoesNotContain(account.AuthToken!, log);
    }
}
