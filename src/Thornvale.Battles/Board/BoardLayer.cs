using Autofac;

namespace Thornvale.Battles.Board;

public sealed class BoardLayer : Component, ISceneInstaller
{
    [SceneField] GameBoardPresenter3 _board = null!;
    [SceneField] MovesCountPresenter _moves = null!;
    [SceneField] BoostersPanelPresenter _boosters = null!;
    [SceneField] ShakeEffect _shake = null!;

    public void Install(ContainerBuilder services)
    {
        services.Instance(_board);
        services.Instance(_moves);
        services.Instance(_boosters);
        services.Instance(_shake);
        services.Single<BattlefieldBoard>();
        services.Single<BattlefieldOverlays>();
    }
}
