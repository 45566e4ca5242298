using System.Numerics;
using Thornvale.Client.Services.Chat;

namespace Thornvale.Social.Chat.Entries;

/// <summary>How much room the words of an entry take. It remembers that, or each new message would measure all of them again.</summary>
public sealed class ChatMeasure : Component
{
    /// <summary>Around the words of a speech and of a notice: at both sides, and above and below.</summary>
    public static readonly Vector2 SpeechFrame = new(68, 64), NoticeFrame = new(116, 22);

    const float WidestSpeech = 724, WidestNotice = 800, Highest = 1000, Avatar = 116, WarResult = 196;

    [SceneField] Text _speech = null!, _notice = null!;
    [Inject] ChatLines _lines = null!;
    readonly Dictionary<(string Words, float Widest), Vector2> _sizes = [];

    /// <summary>Of a speech that also shows somebody.</summary>
    static readonly Vector2 Showcase = new(722, 114);

    /// <summary>Of one that also shows a whole team, or has a button beside its words, or what a war has brought.</summary>
    static readonly Vector2 Team = new(778, 180), WithButton = new(722, 92), WithMark = new(722, 76);

    /// <summary>Of that button, or of what a war has brought.</summary>
    public const float ButtonWidth = 206;
    /// <summary>Of a field that was taken.</summary>
    public const float PictureWidth = 86;

    public string WordsOf(ChatMessage message) => _lines.Speech(message);
    public string NoticeOf(ChatMessage message) => _lines.Notice(message).Text;

    public float HeightOf(ChatEntry entry) => entry switch
    {
        SpeechEntry => Math.Max(SizeOf(entry).Y + SpeechFrame.Y + 8, Avatar),
        WarResultEntry => WarResult,
        _ => SizeOf(entry).Y + NoticeFrame.Y,
    };

    /// <summary>Of the words alone.</summary>
    public Vector2 SizeOf(ChatEntry entry)
    {
        if (entry is SpeechEntry { Shown: not null } or SpeechEntry { Gear: not null }) return Showcase;
        if (entry is SpeechEntry { Team.Count: > 0, Offer: var offer }) return offer == ChatOffer.NONE ? Team with { X = Team.X - ButtonWidth } : Team;
        if (entry is SpeechEntry { Mark: not null }) return WithMark;
        if (entry.Message.Type == TextMessageType.SparringResultMessage) return WithButton;
        var (text, words, widest) = entry is SpeechEntry ? (_speech, WordsOf(entry.Message),
            entry.Message.Type == TextMessageType.GuildAnnouncement ? WithButton.X - ButtonWidth : WidestSpeech) : (_notice, NoticeOf(entry.Message), WidestNotice);
        if (_sizes.TryGetValue((words, widest), out var size)) return size;
        if (_sizes.Count > 500) _sizes.Clear();
        text.Value = words;
        size = text.PreferredSize(widest);
        if (entry.Message.Type == TextMessageType.GuildAnnouncement) size = new(WithButton.X, Math.Max(size.Y, WithButton.Y));
        return _sizes[(words, widest)] = new(MathF.Ceiling(size.X) + 2, MathF.Ceiling(Math.Min(size.Y, Highest)));
    }
}
