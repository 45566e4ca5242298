using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Ui.Help;

/// <summary>One block of a page. Each kind has a layout file of its own.</summary>
public class HelpBlockView : Component
{
    [SceneField(Optional = true)] Text? _text = null;
    [SceneField(Optional = true)] TextLinks? _links = null;
    [SceneField(Optional = true)] Button? _row = null;
    [SceneField(Optional = true)] ImageFromUrl? _picture = null;

    public HelpBlock? Block { get; private set; }

    public virtual void Setup(HelpBlock block, Action<string> openLink)
    {
        Block = block;
        if (_text != null) _text.Value = block.Text;
        if (_links != null) _links.Clicked += openLink;
        _row?.Subscribe(() => openLink(block.Link));
        _picture?.Setup(block.Text);
    }

    /// <summary>Its words are light, for the dark grounds of the game, until they stand on paper.</summary>
    public void Print()
    {
        if (_text == null) return;
        _text.Value = _text.Value.Replace("<color=Link>", "<color=Ribbon>");
        (_text.Color, _text.Outline) = (_text.Color == Palette.TextGold ? Palette.RibbonDark : Palette.TextOnGold, false);
    }
}
