using Thornvale.Client.Services.Chat;

namespace Thornvale.Social.Chat.Entries;

/// <summary>What has happened, or what the town crier has to say.</summary>
public sealed class ChatNotice : Component
{
    [SceneField] RectTransform _ground = null!;
    [SceneField] Text _words = null!;
    [Inject] ChatLines _lines = null!;

    public void Setup(NoticeEntry entry, ChatMeasure measure)
    {
        (_words.Value, _words.Color) = _lines.Notice(entry.Message);
        _ground.SizeDelta = measure.SizeOf(entry) + ChatMeasure.NoticeFrame;
    }
}
