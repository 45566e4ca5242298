using Thornvale.Client.Ui.Components;

namespace Thornvale.Client.Ui.Panels;

/// <summary>A view of the land for as long as its object is active, another one each time.</summary>
public sealed class LoadingPicture : Component
{
    [SceneField] CanvasGroup _group = null!;
    /// <summary>Side by side, for wide windows.</summary>
    [SceneField] List<ImageFromBundle2> _parts = null!;
    [Inject] MainLoader _mainLoader = null!;

    protected override void OnEnable()
    {
        var picture = _mainLoader.GetScreen()?.Id;
        foreach (var part in _parts) part.Setup(picture);
        _group.FadeTo(1, .3f).From(0).Unscaled();
    }
}
