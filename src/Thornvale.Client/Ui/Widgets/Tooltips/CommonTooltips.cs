using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Tells the tooltip layer who draws the tooltips that all features share.</summary>
public sealed class CommonTooltips : RootElementBase
{
    [SceneField] ToolTipPresenter2 _message = null!;
    [SceneField] SetTooltipPresenter2 _set = null!;
    [SceneField] GearTooltipPresenter _gear = null!;
    [SceneField] IconTooltipWithDescriptionPresenter _icon = null!;
    [Inject] ToolTipManager2 _toolTips = null!;

    public override Task Load()
    {
        var presenters = _toolTips.PresenterMap;
        DisposeOnUnload(presenters.Register<ToolTip2>(_message));
        DisposeOnUnload(presenters.Register<SetTooltip2>(_set));
        DisposeOnUnload(presenters.Register<GearTooltip>(_gear));
        DisposeOnUnload(presenters.Register<IconTooltipWithDescription>(_icon));
        return Task.CompletedTask;
    }
}
