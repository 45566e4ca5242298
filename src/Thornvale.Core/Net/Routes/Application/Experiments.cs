using Thornvale.Core.Model;

namespace Thornvale.Core.Net.Routes;

/// <summary>Which version of each part of the interface the player tries; see <c>UeFunctional</c>.</summary>
public class QorConfiguration
{
    public Dictionary<string, int> SessionConfiguration { get; set; } = [];
}

public class UeGetSessionConfiguration : ResponseOnlyMessage<UeGetSessionConfiguration.Request, QorConfiguration>
{
    public override string Name => "qor/GetSessionConfiguration";

    public class Request : BaseRequestMsg;
}

public class UeSendSurveyResults : ResponseOnlyMessage<UeSendSurveyResults.Request, QorConfiguration>
{
    public override string Name => "qor/SendSurvey";

    public class Request : BaseRequestMsg
    {
        /// <summary>The first one, for servers that know only one question.</summary>
        public int SurveyAnswer { get; set; }
        public int[] SurveyAnswers { get; set; } = [];
    }
}

public class UeSendSessionInfo : ResponseOnlyMessage<UeSendSessionInfo.Request, EmptyResponse>
{
    public override string Name => "qor/SendSessionInfo";

    public class Request : BaseRequestMsg
    {
        public string EventName { get; set; } = "";
        public Dictionary<string, object?> EventParams { get; set; } = [];
    }
}
