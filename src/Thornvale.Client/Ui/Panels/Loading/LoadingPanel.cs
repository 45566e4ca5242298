using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Panels;

/// <summary>Covers the change from a screen to a battle and back.</summary>
public sealed class LoadingPanel
{
    /// <summary>With a picture; otherwise it is dark.</summary>
    public bool UseLoadingScreens { get; set; }
}

public sealed class LoadingPanelPresenter : PanelBase<LoadingPanel>
{
    [SceneField] SceneObject _picture = null!;

    protected override void BindModel() => _picture.SetActive(Model.UseLoadingScreens);
}
