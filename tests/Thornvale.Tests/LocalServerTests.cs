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

    [Fact]
    public async Task A_guest_finds_his_host_again_whoever_starts_first()
    {
        var port = FreePort();
        using (var host = Start("host", port))
        {
            await host.Started;
            using var guest = Start("guest", port);
            await guest.Started;
            Assert.Equal((false, true, host.Address), (host.IsGuest, guest.IsGuest, guest.Address));
        }

        var running = Start("stranger", port);
        await running.Started;
        var troubles = new List<string>();
        using (var guest = Start("guest", port, async trouble =>
        {
            troubles.Add(trouble.Message);
            running.Dispose();
            running = Start(troubles.Count == 1 ? "nobody" : "host", port);
            await running.Started;
            return troubles.Count < 5;
        }))
        {
            await guest.Started;
            running.Dispose();
            Assert.True(guest.IsGuest);
        }
        Assert.Equal(2, troubles.Count(trouble => trouble.Contains($"On port {port} you are a guest", StringComparison.Ordinal)));
    }
}
