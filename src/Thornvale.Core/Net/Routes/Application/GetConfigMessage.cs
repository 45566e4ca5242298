namespace Thornvale.Core.Net.Routes;

public class GetConfigMessage : ResponseOnlyMessage<GetConfigMessage.Request, GameConfig>
{
    public override string Name => "application/GetConfig";

    string _text = "";

    /// <summary>The live configuration is replaced, not merged.</summary>
    protected override GameConfig ResponseObject()
    {
        Context.GameConfig.Clear();
        return Context.GameConfig;
    }

    private protected override void Keep(string payload) => _text = payload;

    /// <summary>The last reply as it came, once: it is large.</summary>
    public string TakeText()
    {
        var text = _text;
        _text = "";
        return text;
    }

    /// <summary>What a reply of an earlier run says, apart from the live configuration. Any thread.</summary>
    public static GameConfig Read(string text)
    {
        var reply = new ResponseReply<GameConfig>(() => new());
        ModelJson.Populate(text, reply);
        return reply.Response ?? throw new JsonSerializationException("there is no configuration in it");
    }

    public class Request : BaseRequestMsg
    {
        public override bool CanBeResent => false;
    }
}
