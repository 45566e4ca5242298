using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Net.Routes;

namespace Thornvale.Client.Ui.Windows;

/// <summary>A window about what is special about a battle, which only the server knows.</summary>
public abstract class SpecialRulesWindow(WindowStack windowStack, GetBattleSpecialRulesMessage getBattleSpecialRulesMessage, BattleKey battle) : SelectableModelBase
{
    /// <summary>The rules have come.</summary>
    public event Action? OnChanged;

    public string BattleId => battle.Id;
    public bool HasLoadedRules { get; private set; }

    public override void Selected()
    {
        base.Selected();
        GetBattleSpecialRules().Forget();
    }

    async Task GetBattleSpecialRules()
    {
        var answer = await getBattleSpecialRulesMessage.SendAsync(new() { BattleId = battle.Id, Difficulty = battle.Difficulty });
        if (answer.Success) Tell(answer.Response.BattleSpecialRules);
    }

    public void Tell(List<BattleSpecialRule> rules)
    {
        Learn(rules);
        HasLoadedRules = true;
        OnChanged?.Invoke();
    }

    protected abstract void Learn(List<BattleSpecialRule> rules);

    public void Close() => windowStack.Pop().Forget();
}
