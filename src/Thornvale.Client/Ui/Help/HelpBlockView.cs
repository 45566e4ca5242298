using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Ui.Help;

/// <summary>One block of a page. Each kind has a layout file of its own.</summary>
public class HelpBlockView : Component
{
    [SceneField(Optional = true)] Text? _text = null;
    [SceneField(Optional = true)] TextLinks? _links = null;
    [SceneField(Optional = true)] ImageFromUrl? _picture = null;

    public virtual void Setup(HelpBlock block, Action<string> openLink)
    {
        if (_text != null) _text.Value = block.Text;
        if (_links != null) _links.Clicked += openLink;
        _picture?.Setup(block.Text);
    }
}
