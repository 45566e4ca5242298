using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Ui.Panels;

/// <summary>A view of the land for as long as its object is active, another one each time.</summary>
public sealed class LoadingPicture : Component
{
    [SceneField] CanvasGroup _group = null!;
    [SceneField] ImageFromBundle2 _picture = null!;
    [Inject] MainLoader _mainLoader = null!;

    protected override void OnEnable()
    {
        _picture.Setup(_mainLoader.GetScreen()?.Id);
        _group.FadeTo(1, .3f).From(0).Unscaled();
    }
}
