using Thornvale.Client.Services.Heroes;
using Thornvale.Server.Players;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Tests;

/// <summary>A new player on a page of his first hero, with the real server.</summary>
public abstract class HeroPageTests : IDisposable
{
    protected const int HeroId = 3;

    protected readonly RunningGame _game = new(online: true);

    /// <param name="prepare">What has happened to the player before.</param>
    protected HeroPageTests(Mode page, Action<RunningGame, PlayerRequest> prepare)
    {
        _game.OnServer(player => prepare(_game, player));
        HearNews();
        _game.Do(() => _game.App.Get<ApplicationNavigation>().OpenHeroes(new() { OpenMode = page, HeroId = HeroId }));
        _game.Until(() => _game.App.Get<HeroesScene>().Place is { HeroId: HeroId } && !_game.App.Get<NavigationManager>().InTransition);
        _game.Run(.5);
    }

    public void Dispose() => _game.Dispose();

    protected Gamestate State => _game.App.Get<Gamestate>();

    /// <summary>Any reply brings what has changed on the server.</summary>
    protected void HearNews() => _game.Game.Loop.Run(() => _game.App.Get<GearService>().GearEquip(HeroId, [], predictOnly: true));

    protected T Window<T>() where T : class
    {
        _game.Until(() => _game.Windows.TopModel is T);
        _game.Run(.5);
        return (T)_game.Windows.TopModel!;
    }

    protected void Confirm()
    {
        var question = Window<GenericContentWindow>();
        _game.Do(() => question.ConfirmAction(ConfirmWindow2.ActionType.OPTION_2));
    }
}
