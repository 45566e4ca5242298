using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Tells the player where to get what is missing.</summary>
/// <param name="Title">A key, as is the description.</param>
public sealed record MissingElementWindow(WindowStack WindowStack, string Title, string Description, IReadOnlyList<LinkButton> Links)
{
    /// <summary>Who is missing, if it is a hero.</summary>
    public SimpleHero? Hero { get; init; }

    public void Close() => WindowStack.Pop().Forget();

    public void Follow(LinkButton link)
    {
        Close();
        link.Go();
    }
}

/// <param name="Label">A key.</param>
/// <param name="Picture">The name of a sprite.</param>
/// <param name="Note">The key of a softer line, where the name doesn't say which way it goes.</param>
public sealed record LinkButton(string Label, string Picture, Action Go, string Note = "");
