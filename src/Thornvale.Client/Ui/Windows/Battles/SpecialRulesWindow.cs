using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Windows;

/// <summary>A window about what is special about a battle, which only the server knows.</summary>
public abstract class SpecialRulesWindow(WindowStack windowStack, GetBattleSpecialRulesMessage getBattleSpecialRulesMessage, BattleKey battle)
    : SelectableModelBase, IChanges
{
    /// <summary>The rules have come, or they have not.</summary>
    public event Action? OnChange;

    public string BattleId => battle.Id;
    public bool HasLoadedRules { get; private set; }
    /// <summary>The server did not tell them. The player may ask again.</summary>
    public bool HasFailed { get; private set; }

    public override void Selected()
    {
        base.Selected();
        if (!HasLoadedRules) GetBattleSpecialRules().Forget();
    }

    async Task GetBattleSpecialRules()
    {
        HasFailed = false;
        OnChange?.Invoke();
        var answer = await getBattleSpecialRulesMessage.SendAsync(new() { BattleId = battle.Id, Difficulty = battle.Difficulty });
        if (answer.Success) Tell(answer.Response.BattleSpecialRules);
        else
        {
            HasFailed = true;
            OnChange?.Invoke();
        }
    }

    public void Tell(List<BattleSpecialRule> rules)
    {
        Learn(rules);
        HasLoadedRules = true;
        OnChange?.Invoke();
    }

    protected abstract void Learn(List<BattleSpecialRule> rules);

    /// <summary>The one button: it closes the window, or asks again.</summary>
    public Task ConfirmAction() => HasFailed ? GetBattleSpecialRules() : Close();

    public Task Close() => windowStack.Close(this);
}
