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

    /// <summary>Reads a reply of an earlier run as if it came now.</summary>
    public void Read(string text) => ModelJson.Populate(text, CreateReply());

    public class Request : BaseRequestMsg
    {
        public override bool CanBeResent => false;
    }
}
