using Thornvale.Battles.Window.Windows;
using Thornvale.Combat.Rules;

namespace Thornvale.Battles.Window;

/// <summary>The questions that stop a battle for a while, and its end.</summary>
public sealed partial class GenericBattlefieldPanel
{
    public void FinishBattle(BattleStatus battleResult)
    {
        if (_isBattleActive) FinishBattleAsync(battleResult).Forget();
    }

    async Task FinishBattleAsync(BattleStatus battleResult)
    {
        _isBattleActive = false;
        Battlefield.AutoPlay = false;
        _battlefieldTimer.Stop();
        _unpaused.Disable(_battleActivator);
        if (battleResult == BattleStatus.UNDEFINED)
        {
            _log.Error($"Battle result is {battleResult}");
            battleResult = BattleStatus.LOSS;
        }
        var gone = CancelOnDeselect();
        ErrorPanel? error = null;
        try
        {
            await _battlefieldMediator.SubmitBattleResults(battleResult, _battlefieldTimer.ElapsedSeconds, Battlefield.TurnIndex);
            await _loop.NextFrame(); // to read the server's answer and to build the next screen is too much for one
        }
        catch (Exception e)
        {
            _log.Error("The battle's result could not be submitted", e);
            error = new(new(e.GetType().Name, e.Message, 0), Leave);
        }
        if (gone.IsCancellationRequested) return;
        await CloseWindows();
        if (error == null) Leave();
        else await _panels.SwitchTo(error);
    }

    /// <summary>Whoever reads about a player may go on.</summary>
    async Task CloseWindows()
    {
        while (_windowStack.TopModel is not (null or UserInfoWindow)) await _windowStack.Pop();
    }

    void Leave()
    {
        _backButtonManager.Pop();
        _battlefieldMediator.FinishBattleAction();
    }

    /// <summary>Never goes back by itself: the player is asked first.</summary>
    public bool QuitBattleRequest()
    {
        if (_isBattleActive) WhilePaused(QuitBattleRequestAsync).Forget();
        return false;
    }

    async Task QuitBattleRequestAsync()
    {
        if (MultiBattleIndicator.Visible)
        {
            await MultiBattleIndicator.FinishMultiBattleActionAsync();
            return;
        }
        if (_windowStack.TopModel == _gameplaySettingsWindow) await _windowStack.Pop();
        var question = ConfirmWindow2.Create(_windowStack, "global.confirm_window.exit", "global.confirm_window.description",
            ButtonConfigHelper.Cancel("global.confirm_window.cancel"), ButtonConfigHelper.Quit("global.confirm_window.quit"));
        if (await _windowStack.Ask(question) != ConfirmWindow2.ActionType.OPTION_2) return;
        await _windowStack.Clear();
        Battlefield.Interrupt(new TryForceFinishBattle(BattleStatus.LOSS));
    }

    /// <summary>Without the money for it nobody asks.</summary>
    public async Task AskForReviveAsync(CancellationToken cancel)
    {
        CancelPlayerAction();
        var revive = false;
        if (Rules.Revive.IsActive && _resumeAfterDefeatWindow.CanAfford(Rules.Revive.Price))
        {
            if (_windowStack.TopModel != null) await _windowStack.Pop(cancel);
            _resumeAfterDefeatWindow.Reinitialize(BattleConfig, _battleGuid);
            var answer = await _windowStack.Ask(_resumeAfterDefeatWindow, cancel);
            revive = answer == ResumeAfterDefeatWindow.ActionType.REVIVE;
        }
        if (!cancel.IsCancellationRequested) Battlefield.ResumeAfterDefeat(revive);
    }

    public void ShowSettingsAction()
    {
        if (CanOpenWindow) WhilePaused(ShowSettingsActionAsync).Forget();
    }

    Task ShowSettingsActionAsync()
    {
        _gameplaySettingsWindow.Setup(!Rules.DisableSurrender, QuitBattleRequest, EnableTilePowerHints, EnableSwapTileHints);
        return _windowStack.Ask(_gameplaySettingsWindow);
    }

    /// <summary>The battle stands still meanwhile, and goes on whatever happens.</summary>
    async Task WhilePaused(Func<Task> action)
    {
        var blocker = new object();
        _unpaused.Block(blocker);
        try { await action(); }
        finally { _unpaused.Unblock(blocker); }
    }
}
