using Thornvale.Server.Chat;

namespace Thornvale.Server.War;

/// <summary>Whatever happens in a war is told where both guilds read it.</summary>
public sealed class WarNews(GameWorld world, ChatBook chat)
{
    /// <param name="points">For the guild of the winner.</param>
    public void Fought(Consequences what, WarRecord war, WarSide winner, int victor, int beaten, string fieldId, bool isAttack, int points)
    {
        var content = About(winner, war.Fields.GetItem(fieldId));
        content.UserName = war.Against(winner).Players.Find(player => player.UserId == beaten)?.Username ?? "";
        (content.PointsForVictory, content.WarPoints) = isAttack ? (points, 0) : (0, points);
        Tell(what, war, isAttack ? TextMessageType.WarAttackWinNotification : TextMessageType.WarDefenceWinNotification,
            content, winner.Players.Find(player => player.UserId == victor));
    }

    public void Taken(Consequences what, WarRecord war, WarSide side, string fieldId, int points)
    {
        var content = About(side, war.Fields.GetItem(fieldId));
        content.WarPoints = points;
        Tell(what, war, TextMessageType.WarFieldCaptureNotification, content);
    }

    public void Ended(Consequences what, WarRecord war) => Tell(what, war, TextMessageType.WarWinNotification, new()
    {
        WarResultInfo = new()
        {
            FirstGuildData = Describe(war.Sides[0]), SecondGuildData = Describe(war.Sides[1]),
            Status = war.Sides[0].Outcome!.Status switch
            {
                BattleStatus.WON => WarResultStatus.FIRST_GUILD_WIN,
                BattleStatus.LOSS => WarResultStatus.SECOND_GUILD_WIN,
                _ => WarResultStatus.DRAW,
            },
        },
    });

    static WarResultGuildData Describe(WarSide side) => new() { Id = side.GuildId, Name = side.Name, Points = side.Outcome!.Points };

    MessageContent About(WarSide side, GuildWarFieldState? field)
    {
        var content = new MessageContent { GuildId = side.GuildId, GuildName = side.Name, GuildAvatar = side.Banner };
        if (field != null && world.Config.GuildWarInteractiveFieldsConfig.GetValueOrDefault(field.InteractiveFieldId) is { } config)
            content.WarFieldInfo = new()
            {
                InteractiveId = field.InteractiveFieldId, GuildBaseOwner = field.GuildBaseOwner, Name = config.FieldName,
                DisplayIndexOwn = config.DisplayIndexOwn, DisplayIndexOpposite = config.DisplayIndexOpposite,
            };
        return content;
    }

    void Tell(Consequences what, WarRecord war, TextMessageType type, MessageContent content, Member? author = null) =>
        chat.Tell(what, WarTalk.ForAll(war.Id), new ChatMessage { Type = type, Author = author, Content = content });
}
