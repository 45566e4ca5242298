using System.Net.NetworkInformation;
using Thornvale.Core.Net;

namespace Thornvale.Client.Tests.Services;

public sealed class ReachabilityTests
{
    [Fact]
    public void The_client_knows_whether_there_is_a_network_before_it_connects()
    {
        using var game = new RunningGame();
        game.Run(.1);
        Assert.Equal(NetworkInterface.GetIsNetworkAvailable(), game.App.Get<NetworkReachabilityHelper>().Reachable);
    }
}
