namespace Thornvale.Social.Chat;

/// <summary>A message as the chat shows it. Each way to show one is a type of its own.</summary>
public abstract record ChatEntry(ChatMessage Message);

/// <summary>A dark pill in the middle: nobody speaks, or only the town crier.</summary>
public sealed record NoticeEntry(ChatMessage Message) : ChatEntry(Message);

/// <summary>How a war has ended.</summary>
/// <param name="IsWon">Nothing for a draw.</param>
public sealed record WarResultEntry(ChatMessage Message, WarResultGuildData Own, WarResultGuildData Other, bool? IsWon) : ChatEntry(Message);

/// <summary>What somebody says, or shows.</summary>
/// <param name="Author">Nothing when the whole guild speaks.</param>
public sealed record SpeechEntry(ChatMessage Message, Member? Author) : ChatEntry(Message)
{
    /// <summary>How the author looks.</summary>
    public ProfileInfo? Profile { get; init; }
    /// <summary>The hero or titan that he shows.</summary>
    public SimpleHero? Shown { get; init; }
    /// <summary>The piece of gear that he shows.</summary>
    public Gear? Gear { get; init; }
    /// <summary>A team that he has posted for others to fight.</summary>
    public IReadOnlyList<SimpleHero> Team { get; init; } = [];
    /// <summary>Where its button leads.</summary>
    public ChatOffer Offer { get; init; }
    /// <summary>In a war, whether it is about the player's guild. Each side has its colour there.</summary>
    public bool? IsOurGuild { get; init; }
    /// <summary>What it has brought in the war, and where.</summary>
    public WarMark? Mark { get; init; }
    /// <summary>The player's own stand at the right.</summary>
    public bool IsOwn { get; init; }
    /// <summary>Its author leads the player's guild.</summary>
    public bool IsLeader { get; init; }
    public bool IsChosen { get; init; }
    public bool CanBlock { get; init; }
    /// <summary>The player may go somewhere else from here.</summary>
    public bool CanLeave { get; init; }
}

/// <summary>What a message offers to do.</summary>
public enum ChatOffer { NONE, SPAR, INVITE, SHOW_RESULT, SEE_GUILD }

/// <summary>A field has a number on each side of the map.</summary>
/// <param name="Field">0 for an unknown one.</param>
/// <param name="Picture">Of a field that was taken.</param>
public sealed record WarMark(int Points, int Field, bool IsOurSide, string Picture);
