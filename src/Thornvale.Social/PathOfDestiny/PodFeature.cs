using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.Config;

namespace Thornvale.Social.PathOfDestiny;

/// <summary>The way to the Path.</summary>
public sealed class PodFeature(PodPanel panel, RootSceneHelper rootSceneHelper, SoundsManager sounds) : NavigationElementBase
{
    public override Task StartUp(object? parameters)
    {
        sounds.PlayMusic(Music.Menu);
        return rootSceneHelper.SetupDefault(panel, showBack: true, BottomBar.Button.NONE, showTopBar: false, isPlusVisible: false,
            CurrencyType.COIN, CurrencyType.GOLD);
    }
}
