using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Battles.Tutorial;

public sealed class BattleTutorialPanelPresenter : PanelBase<BattleTutorialPanel>
{
    [SceneField] CanvasGroup _dialog = null!;
    [SceneField] TypewriterTextAnimation _typewriter = null!;
    [SceneField] Button _continue = null!;
    [SceneField] Button _skipDialog = null!;
    [Inject] SoundsManager _soundsManager = null!;

    protected override void Awake()
    {
        _skipDialog.Clicked += _typewriter.Finish;
        _continue.Clicked += () =>
        {
            _typewriter.Finish();
            Model.Continue();
        };
    }

    public override async Task Show(IPresenter? previous, CancellationToken cancel)
    {
        _dialog.Alpha = 0;
        await base.Show(previous, cancel);
        _soundsManager.PlayMusic(Music.TutorialBattle);
        _ = _dialog.FadeTo(1, .5f);
    }
}
