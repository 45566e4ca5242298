using Thornvale.Core.Model.State;

namespace Thornvale.Social.Chat.Entries;

/// <summary>What has happened, or what the town crier has to say.</summary>
public sealed class ChatNotice : Component
{
    [SceneField] RectTransform _ground = null!;
    [SceneField] Text _words = null!;

    public void Setup(NoticeEntry entry, ChatMeasure measure)
    {
        _words.Value = measure.NoticeOf(entry.Message);
        _words.Color = entry.Message.Type switch
        {
            TextMessageType.JoinNotification => Palette.Positive,
            TextMessageType.LeaveNotification or TextMessageType.KickNotification or TextMessageType.AutoAdminNotification => Palette.Negative,
            _ => Palette.TextSoft,
        };
        _ground.SizeDelta = measure.SizeOf(entry) + ChatMeasure.NoticeFrame;
    }
}
