using Thornvale.Client.Services.Chat;

namespace Thornvale.Social.Chat.Entries;

/// <summary>How a war has ended, in the colour of whoever has won it.</summary>
public sealed class ChatWarResult : Component
{
    [SceneField] Image _ground = null!;
    [SceneField] Text _words = null!, _time = null!, _own = null!, _other = null!;
    [SceneField] WarBar _points = null!;
    [Inject] ChatLines _lines = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(WarResultEntry entry)
    {
        _ground.Color = entry.IsWon switch { true => ChatSpeech.Ours, false => ChatSpeech.Theirs, _ => Palette.Hex(0x5c62a3) };
        _words.Value = entry.IsWon is { } isWon
            ? _lines.Fill("chat.guild_war.winner_team", (isWon ? entry.Own : entry.Other).Name) : _texts.GetText("chat.guild_war.tie");
        _time.Value = _texts.FormatAsLocalTime(entry.Message.Timestamp, timeOnly: true);
        (_own.Value, _other.Value) = (Text.Escape(entry.Own.Name), Text.Escape(entry.Other.Name));
        _points.Show(entry.Own.Points, entry.Other.Points);
    }
}
