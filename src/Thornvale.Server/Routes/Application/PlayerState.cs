using Thornvale.Core.Model.Json;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Routes.Application;

/// <summary>What has changed goes along with every reply, and so with this one.</summary>
sealed class GetGamestate : Route<GetGamestateMessage.Request>
{
    protected override void Handle(PlayerRequest player, GetGamestateMessage.Request request)
    {
        if (!request.DirtyOnly) player.SendAll();
    }
}

/// <summary>Marks that the client keeps with the player.</summary>
sealed class SetGameProperties : Route<SetGamePropertiesRequest>
{
    const int MostProperties = 200, LongestText = 1000;

    internal override int LongestRequest => MostProperties * LongestText;

    protected override void Handle(PlayerRequest player, SetGamePropertiesRequest request)
    {
        if (request.GameProperties.Count > MostProperties ||
            request.GameProperties.Any(property => property.Key.Length + ModelJson.Write(property.Value).Length > LongestText))
            throw new RequestRefused(ServerError.LIMIT_REACHED, "That is more than the server remembers.");
        player.Change(s => s.GameProperties).SetProperties(request.GameProperties);
    }
}

sealed class SetCountry : Route<SetCountryMessage.Request, BaseResponseMsg>
{
    protected override BaseResponseMsg Handle(PlayerRequest player, SetCountryMessage.Request request)
    {
        if (request.Country.Length > 3 || !request.Country.All(char.IsAsciiLetter))
            throw new RequestRefused(ServerError.BAD_REQUEST, "A country has a code of two or three letters.");
        var id = player.PlayerId;
        player.Also(connection => connection.Run("UPDATE player SET country = @0 WHERE id = @1", request.Country.ToUpperInvariant(), id));
        return new() { Status = true, RequestId = request.RequestId };
    }
}
