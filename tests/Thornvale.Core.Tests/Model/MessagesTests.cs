using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.Messages;

namespace Thornvale.Core.Tests.Model;

public class MessagesTests
{
    [Fact]
    public void A_request_carries_its_id_and_nothing_of_the_connection() =>
        Assert.Equal("""{"RequestId":12}""", ModelJson.Write(new BaseRequestMsg { RequestId = 12 }));
}
