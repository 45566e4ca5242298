using SkiaSharp;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Ui.Widgets;
using static Thornvale.Core.Model.State.TextMessageType;

namespace Thornvale.Client.Services.Chat;

/// <summary>Says a message in one line. What players have written or chosen never becomes a key or a tag.</summary>
public sealed class ChatLines(LocalizationManager texts, GameConfig config, GuildWarService war)
{
    /// <summary>Nothing for messages that only the chat itself shows.</summary>
    public (string Text, SKColor Color)? Preview(ChatMessage message)
    {
        var (content, author) = (message.Content, message.Author?.Username ?? "");
        // In the war, the guild that speaks and the other one.
        var (own, other) = content.GuildId == war.GuildId ? (Palette.Positive, Code(Palette.Negative)) : (Palette.Negative, Code(Palette.Positive));
        return message.Type switch
        {
            TextMessage when message.Author == null => (texts.Format(texts.GetTextOrWords(content.Text), [content.Amount]), Palette.Text),
            TextMessage => (Fill("chat.message.text_short", author, content.Text), Palette.Text),
            JoinNotification => (Fill("chat.message.join_short", content.UserName), Palette.Positive),
            LeaveNotification => (Fill("chat.message.leave_short", content.UserName), Palette.Negative),
            KickNotification => (Fill("chat.message.kick_short", content.UserName), Palette.Negative),
            InfoOpenScroll => (OfHero("chat.message.open_scroll_short"), Palette.Text),
            InfoHeroAscension => (OfHero("chat.message.hero_ascension_short"), Palette.Text),
            InfoFusionCompleted => (OfHero("chat.message.fusion_short"), Palette.Text),
            InfoGearLevelUp when content.Gear is { } gear => (Fill("chat.message.gear_levelup_short",
                [author, texts.GetText(LocalizationHelper.GearSlot(gear.SlotType)), $"{gear.Stars}", $"{gear.Level}", .. Describe(gear.Rarity),
                    texts.GetText(LocalizationHelper.GearSetName(gear.Set))]), Palette.Text),
            InfoTitanDefeated when content.Creature is { } titan => (Fill("chat.message.titan_defeated_short",
                [content.GuildName, CreatureName(titan.CreatureConfigId), $"{titan.Ascension}", $"{titan.Level}", .. Describe(titan.Rarity)]), Palette.Text),
            GuildOffer when content.UserName.Length == 0 => (texts.GetText("chat.message.guild_offer_anonymous"), Palette.Text),
            GuildOffer => (Fill("chat.message.text_short", author, texts.GetText("chat.message.guild_offer")), Palette.Text),
            WarFieldCaptureNotification =>
                (Fill("chat.message.war_capture_short", content.GuildName,
                    content.WarFieldInfo is { } field ? texts.GetText(LocalizationHelper.GetWarFieldName(field.Name)) : "", other), own),
            WarDefenceWinNotification => (Fill("chat.message.war_defence_win_short", author, content.UserName, other), own),
            WarAttackWinNotification => (Fill("chat.message.war_attack_win_short", author, content.UserName, other), own),
            SparringTeamMessage => (Fill("chat.message.text_short", author, Speech(message)), Palette.Text),
            SparringResultMessage => (Fill("chat.message.sparring_result_short", author, content.UserName), Palette.Text),
            WarChatUserMessage => (Fill("chat.message.text_short", author, content.Text), own),
            _ => null,
        };

        string OfHero(string key) => Fill(key, [author, CreatureName(content.HeroId), content.Ascension, "",
            .. Describe(config.CreaturesConfig.GetCreatureConfig(content.HeroId)?.Rarity ?? CreatureRarity.COMMON)]);
    }

    /// <summary>The colour and the name of a rarity. Titans have none.</summary>
    string[] Describe(CreatureRarity rarity) => [Code(RarityColorSet.GetColor(rarity)), rarity == CreatureRarity.UNDEFINED ? "" : texts.DescribeRarity(rarity)];

    /// <summary>As tags of texts name a colour.</summary>
    static string Code(SKColor color) => $"#{$"{color}"[3..]}";

    /// <summary>What the chat shows that nobody says.</summary>
    public (string Text, SKColor Color) Notice(ChatMessage message) => message.Type switch
    {
        InfoAnonymousGuildCoinsDonation =>
            (texts.GetText("chat.guild.message.anonymous_contribution", texts.FormatAsNumber(message.Content.Amount)), Palette.TextSoft),
        AutoAdminNotification => (Speech(message), Palette.Negative),
        JoinNotification or LeaveNotification or KickNotification => Preview(message)!.Value,
        _ => (Preview(message)?.Text ?? Speech(message), Palette.TextSoft),
    };

    public string GearName(Gear gear) => texts.GetText("gear.piece", LocalizationHelper.GearSetName(gear.Set), LocalizationHelper.GearSlot(gear.SlotType));

    /// <summary>What its author says with it, in a bubble of his own.</summary>
    public string Speech(ChatMessage message) => message.Type switch
    {
        InfoOpenScroll => texts.GetText("chat.message.open_scroll"),
        InfoHeroAscension => texts.GetText("chat.message.hero_ascension"),
        InfoFusionCompleted => texts.GetText("chat.message.fusion"),
        InfoGearLevelUp => texts.GetText("chat.message.gear_levelup", message.Content.Gear?.Level ?? 0),
        InfoTitanDefeated => texts.GetText("chat.message.titan_defeated"),
        WarFieldCaptureNotification => message.Content.WarFieldInfo is { } field
            ? texts.GetText("chat.message.war_capture", LocalizationHelper.GetWarFieldName(field.Name))
            : texts.GetText("chat.message.war_capture_unknown"),
        WarAttackWinNotification => Fill("chat.message.war_attack_win", message.Content.UserName),
        WarDefenceWinNotification => Fill("chat.message.war_defence_win", message.Content.UserName),
        AutoAdminNotification when message.Content.Text.Length == 0 => Fill("chat.message.new_leader", message.Content.UserName),
        HeroEquipmentShare => texts.GetText("chat.see_shared_hero.label"),
        InfoGuildCoinsDonation => texts.GetText("chat.guild.message.bank_contribution", texts.FormatAsNumber(message.Content.Amount)),
        GuildOffer => texts.GetText("chat.message.guild_offer"),
        SparringTeamMessage => texts.GetText("chat.sparring.team"),
        SparringResultMessage => Fill(message.Content.SparringResult switch
        {
            BattleStatus.WON => "chat.sparring.score_win.label",
            BattleStatus.LOSS => "chat.sparring.score_defeat.label",
            _ => "chat.sparring.score_draw.label",
        }, message.Content.UserName),
        _ => Text.Escape(message.Content.Text),
    };

    public string CreatureName(string configId) => texts.GetText($"creature.name.{configId}");

    /// <summary>Puts words of players into a text.</summary>
    public string Fill(string key, params string[] words) => texts.Format(texts.GetText(key), [.. words.Select(Text.Escape)]);
}
