using System.Numerics;
using Thornvale.Battles.Board;
using Thornvale.Battles.Effects.Skills;

namespace Thornvale.Battles.Units;

/// <summary>How a battle begins on the screen. Both teams are there already, but hidden.</summary>
public abstract class StartBattleSequence
{
    /// <param name="spawnBeganCallback">Called when the heroes come.</param>
    public abstract Sequence StartBattle(BattlefieldBoard battlefieldBoard, CreaturePresentersManager creaturePresenters, Action? spawnBeganCallback);
}

/// <summary>The board fills, and everybody appears.</summary>
public sealed class DefaultStartBattleSequence : StartBattleSequence
{
    const float HeroesSpawnDelay = .35f, EnemySpawnDelay = .2f;

    public override Sequence StartBattle(BattlefieldBoard battlefieldBoard, CreaturePresentersManager creaturePresenters, Action? spawnBeganCallback) =>
        new Sequence().Id("Battlefield-StartBattle-default")
            .Append(battlefieldBoard.SpawnBoard(1, .3f, new(.04f, .03f), .12f, .08f))
            .Insert(HeroesSpawnDelay, () => spawnBeganCallback?.Invoke())
            .Insert(HeroesSpawnDelay, creaturePresenters.SpawnCreatures(BattleTeam.HEROES, ""))
            .Insert(EnemySpawnDelay, creaturePresenters.SpawnCreatures(BattleTeam.ENEMIES, ""));
}

/// <summary>
/// The first battle of all: the dragon comes before anything else is to be seen,
/// then the view widens, the board burns, and the heroes fly in.
/// </summary>
public sealed class StartTutorialBattleSequence(
    [Inject("BattlefieldRoot")] SceneObject battlefieldRoot, SoundsManager soundsManager, CommonEffectPrefabsSetManager effects, IAssets assets)
        : StartBattleSequence
{
    const string FIRE_EFFECT = "tutorial_board_fire";
    const float EnemySpawnDelay = .5f, ZoomDelay = 2, ZoomDuration = .8f, BoardDelay = 2.4f, UiDuration = .4f,
        HeroContainerDelay = 2.8f, HeroContainerDuration = .4f;
    const float HeroesSpawnDelay = 3.2f, HeroSfxDelay = .4f, FireDelay = ZoomDelay + ZoomDuration, FireDuration = 1.6f, ZoomScale = 1.9f;
    static readonly Vector2 ZoomPosition = new(0, -860);

    public override Sequence StartBattle(BattlefieldBoard battlefieldBoard, CreaturePresentersManager creaturePresenters, Action? spawnBeganCallback)
    {
        var (root, board) = (battlefieldRoot.Rect, battlefieldBoard.EffectsRoot);
        var (position, scale) = (root.AnchoredPosition, root.Scale);
        return new Sequence().Id("Battlefield-StartBattle-dragon-tutorial")
            .Append(() =>
            {
                Zoom(1);
                battlefieldBoard.SetVisible(false);
                creaturePresenters.HideWave(BattleTeam.ENEMIES);
                creaturePresenters.HideWave(BattleTeam.HEROES);
            })
            .Insert(EnemySpawnDelay, () => soundsManager.PlayTutorialSfx(TutorialSfx.DragonSpawn))
            .Insert(EnemySpawnDelay, creaturePresenters.SpawnCreatures(BattleTeam.ENEMIES, ""))
            .Insert(ZoomDelay, Tween.Value(1, 0, ZoomDuration, Zoom).For(root).Ease(Eases.InOutQuad))
            .Insert(BoardDelay, battlefieldBoard.SpawnBoard(1, UiDuration, new(.04f, .03f), .12f, .08f))
            .Insert(FireDelay,
                effects.Spawn(assets.Get<ParticleEffect>(FIRE_EFFECT), board.Position + new Vector2(board.Size.X / 2, 0), null, FireDuration, board.Object))
            .Insert(HeroContainerDelay, creaturePresenters.ShowWave(BattleTeam.HEROES, HeroContainerDuration))
            .Insert(HeroesSpawnDelay, () => spawnBeganCallback?.Invoke())
            .Insert(HeroesSpawnDelay, creaturePresenters.SpawnCreatures(BattleTeam.HEROES, "fancy"))
            .Insert(HeroContainerDelay + HeroSfxDelay, () => soundsManager.PlayTutorialSfx(TutorialSfx.HeroesSpawn))
            .OnEnd(() => Zoom(0));

        void Zoom(float near) => (root.AnchoredPosition, root.Scale) = (position + ZoomPosition * near, Vector2.Lerp(scale, new(ZoomScale), near));
    }
}
