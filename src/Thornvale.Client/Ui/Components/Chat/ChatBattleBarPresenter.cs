using Thornvale.Client.Services.Settings;

namespace Thornvale.Client.Ui.Components;

/// <summary>The same over a battle: a round button, beside which the latest words stand for a moment.</summary>
public sealed class ChatBattleBarPresenter : ChatMiniBarPresenter
{
    protected override bool IsWanted(SettingsManager settings) => settings.BattleChatEnabled;
}
