using System.Net.NetworkInformation;
using Thornvale.Core.Net;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Client.Tests.Services;

public sealed class ReachabilityTests
{
    [Fact]
    public void The_client_knows_whether_there_is_a_way_to_its_server_before_it_connects()
    {
        using var game = new RunningGame();
        game.Run(.1);
        Assert.True(game.App.Get<NetworkReachabilityHelper>().Reachable); // on this computer, with or without a network

        using var far = new NetworkReachabilityHelper(game.App.Get<NetworkLog>(), new GameApiConfig("https://game.example"));
        far.Tick();
        Assert.Equal(NetworkInterface.GetIsNetworkAvailable(), far.Reachable);
    }
}
