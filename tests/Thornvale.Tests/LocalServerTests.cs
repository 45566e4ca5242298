using System.Net;
using System.Net.Sockets;

namespace Thornvale.Tests;

public sealed class LocalServerTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("thornvale-ports-").FullName;
    readonly MemoryLog _log = new();

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    LocalServer Start(string player, int port, Func<Exception, Task<bool>>? tryAgain = null) =>
        new(Path.Combine(_folder, player), port, lessons: true, developer: false, _log, tryAgain);

    /// <summary>With a free one behind it. The system chooses none of these by itself.</summary>
    static int FreePort() => Enumerable.Range(0, 2000).Select(i => 20000 + (Environment.ProcessId + i) % 6000 * 2).First(port => IsFree(port) && IsFree(port + 1));

    static bool IsFree(int port)
    {
        using var listener = new TcpListener(IPAddress.Loopback, port);
        try { listener.Start(); }
        catch (SocketException) { return false; }
        return true;
    }

    /// <summary>Starts anew each time somebody asks the player what to do, and notes what he was told.</summary>
    LocalServer Start(string player, int port, List<string> told, Func<Exception, Task> answer) => Start(player, port, async trouble =>
    {
        told.Add(trouble.Message);
        await answer(trouble);
        return told.Count < 5;
    });

    async Task<LocalServer> Run(string player, int port)
    {
        var running = Start(player, port);
        await running.Started;
        return running;
    }

    [Fact]
    public async Task A_guest_finds_his_host_again_whoever_starts_first()
    {
        var port = FreePort();
        using (var host = await Run("host", port))
        using (var guest = await Run("guest", port))
            Assert.Equal((null, true, host.Address), (host.HostWorld, guest.HostWorld != null, guest.Address));

        var running = await Run("stranger", port);
        var told = new List<string>();
        using var back = Start("guest", port, told, async _ =>
        {
            if (told.Count == 1) running.Dispose();
            else running = await Run("host", port);
        });
        await back.Started;
        running.Dispose();
        Assert.NotNull(back.HostWorld);
        Assert.Collection(told, first => Assert.Contains("isn't the one in which you are a guest", first, StringComparison.Ordinal),
            then => Assert.Contains("nobody answers there", then, StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_host_is_asked_before_she_gets_into_another_world(bool joins)
    {
        var port = FreePort();
        (await Run("host", port)).Dispose();
        var newcomer = await Run("newcomer", port);
        var told = new List<string>();
        using (var host = Start("host", port, told, async trouble =>
        {
            if (joins) Assert.IsType<OtherWorldException>(trouble).Go();
            else newcomer.Dispose();
        }))
        {
            await host.Started;
            Assert.Equal(joins, host.HostWorld != null);
        }
        if (joins) newcomer.Dispose();
        Assert.Single(told);

        using var again = Start("host", port, told, async trouble => Assert.IsType<OtherWorldException>(trouble).Go()); // back into her own
        await again.Started;
        Assert.Equal((null, joins ? 2 : 1), (again.HostWorld, told.Count));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public async Task A_host_stays_on_her_port(int taken)
    {
        var port = FreePort();
        using var other = new TcpListener(IPAddress.Loopback, port + taken);
        other.Start();
        _ = HangUp();
        var told = new List<string>();
        using var host = Start("host", port, told, async _ => other.Stop());
        await host.Started;
        Assert.Equal($"http://127.0.0.1:{port}", host.Address);
        Assert.Contains("taken by another program", Assert.Single(told), StringComparison.Ordinal);

        async Task HangUp()
        {
            while (true) (await other.AcceptSocketAsync()).Dispose();
        }
    }
}
