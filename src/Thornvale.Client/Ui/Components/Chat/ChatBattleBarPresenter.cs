using Thornvale.Client.Services.Settings;

namespace Thornvale.Client.Ui.Components;

/// <summary>The same over a battle: a round button, and the latest words stand for a moment below the heroes, where they hide nothing.</summary>
public sealed class ChatBattleBarPresenter : ChatMiniBarPresenter
{
    protected override bool IsWanted(SettingsManager settings) => settings.BattleChatEnabled;
}
