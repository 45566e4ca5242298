/*
 * Reports a content type and tutorial stage; Stage is 1000 unless the caller sets it.
 */
namespace Thornvale.Core.Net.Routes;

public class ContentTutorialShownMessage : GamestateOnlyMessage<ContentTutorialShownRequest>
{
    public override string Name => "tutorial/contentAction";
}

public class ContentTutorialShownRequest : BaseRequestMsg
{
    public ContentType ContentType { get; set; }
    public int Stage { get; set; } = 1000;
}
