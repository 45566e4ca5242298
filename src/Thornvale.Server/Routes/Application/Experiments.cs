using Thornvale.Core.Model;

namespace Thornvale.Server.Routes.Application;

/// <summary>The versions of the interface that all players of an experiment see; none while the world has no experiment.</summary>
sealed class GetSessionConfiguration(GameWorld world) : Route<UeGetSessionConfiguration.Request, QorConfiguration>
{
    protected override QorConfiguration Handle(PlayerRequest player, UeGetSessionConfiguration.Request request) =>
        new() { SessionConfiguration = world.Switches.InterfaceVersions };
}

/// <summary>What a player thinks of it, for whoever runs the experiment.</summary>
sealed class SendSurvey(GameWorld world) : Route<UeSendSurveyResults.Request, QorConfiguration>
{
    const int MostAnswers = 100;

    protected override QorConfiguration Handle(PlayerRequest player, UeSendSurveyResults.Request request)
    {
        if (request.SurveyAnswers.Length > MostAnswers) throw new RequestRefused(ServerError.LIMIT_REACHED, "There are not so many questions.");
        player.Remember<SurveyAnswers>().Answers = request.SurveyAnswers;
        return new() { SessionConfiguration = world.Switches.InterfaceVersions };
    }
}

/// <summary>Clients can tell more about a session; nobody has asked for it yet.</summary>
sealed class SendSessionInfo : Route<UeSendSessionInfo.Request, EmptyResponse>
{
    protected override EmptyResponse Handle(PlayerRequest player, UeSendSessionInfo.Request request) => new();
}

[StoredAs("SurveyAnswers")]
sealed class SurveyAnswers
{
    public int[] Answers { get; set; } = [];
}
