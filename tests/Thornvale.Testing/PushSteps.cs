using Thornvale.Client.App;
using Thornvale.Core.Net;
using Thornvale.Stage;

namespace Thornvale.Testing;

public static class PushSteps
{
    /// <summary>The server tells its players something. Time stands still until the game has heard of it; otherwise hours could pass on the way.</summary>
    public static void Hear(this Game game, ClientApp app, Func<Task> tell)
    {
        var heard = false;
        void Listen(string route, int request, int length) => heard |= request == 0;
        var (log, loop) = (app.Get<NetworkLog>(), game.Loop);
        var waits = loop.WaitsOutside;
        log.MessageReceived += Listen;
        loop.WaitsOutside = () => !heard;
        try
        {
            loop.Run(async () =>
            {
                await tell();
                await loop.Until(() => heard);
            });
        }
        finally
        {
            loop.WaitsOutside = waits;
            log.MessageReceived -= Listen;
        }
    }
}
