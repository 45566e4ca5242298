namespace Thornvale.Battles.Tutorial;

public sealed class BattleTutorialPanelPresenter : PanelBase<BattleTutorialPanel>
{
    [SceneField] GreetingStage _stage = null!;
    [Inject] SoundsManager _sounds = null!;
    [Inject] OnboardingAnalyticsHelper _analytics = null!;

    protected override void BindModel() => DisposeOnUnbind(_stage.Setup("battle.greeting", Continue, Model.Accounts.CanSignIn ? Model.Accounts.SignIn : null));

    async Task Continue()
    {
        await _stage.Leave();
        if (HasModel) Model.Continue();
    }

    public override async Task Show(IPresenter? previous, CancellationToken cancel)
    {
        await base.Show(previous, cancel);
        _analytics.Send("GreetingPanel");
        _sounds.PlayMusic(Music.TutorialBattle);
    }
}
