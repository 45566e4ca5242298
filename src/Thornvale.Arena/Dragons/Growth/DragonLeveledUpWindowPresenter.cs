namespace Thornvale.Arena.Dragons;

/// <summary>Counts the new level up, value by value. A click anywhere shows the end at once.</summary>
public sealed class DragonLeveledUpWindowPresenter : WindowPresenter<DragonLeveledUpWindow>
{
    [SceneField] ItemIcon _oldDragonAvatar = null!, _dragonAvatar = null!;
    [SceneField] SummaryLevelIncreasePresenter _levelIncrease = null!;
    [SceneField] DragonStats _stats = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] Button _skipButton = null!;
    [SceneField] ActionButton _continueButton = null!;
    [Inject] ItemLooks _looks = null!;
    [Inject] IAssets _assets = null!;
    Sequence? _animation;

    protected override void Close() => Model.Close().Forget();

    protected override void BindModel()
    {
        base.BindModel();
        var (before, after) = (Model.OldDragon, Model.Dragon);
        DisposeOnUnbind(_continueButton.Subscribe(Model.Close));
        DisposeOnUnbind(_skipButton.Subscribe(Finish));
        _name.IDS = LocalizationHelper.DragonNameShort(after.DragonConfigId!);
        _oldDragonAvatar.Setup(Portrait(before));
        _dragonAvatar.Setup(Portrait(after));
        _dragonAvatar.Selected = true;
        _levelIncrease.Setup(after.Color, before.Level, after.Level);
        _continueButton.Object.SetActive(false);
        _animation = new Sequence().Interval(.3f).Append(_levelIncrease.AnimateLevelCollected(before.Level, after.Level))
            .Append(_stats.Reveal(before, after)).Append(Finish);
    }

    /// <summary>A young dragon has not the face of a grown one.</summary>
    ItemLook Portrait(DragonData dragon) => _looks.OfDragon(dragon) with { Picture = AssetPaths.Avatar(DragonLook.Find(_assets, dragon)) };

    protected override void UnbindModel()
    {
        _animation?.Kill(complete: true); // or the next dragon's values would begin in the middle of a jump
        _animation = null;
        base.UnbindModel();
    }

    void Finish()
    {
        if (!HasModel || _animation is not { } animation) return;
        _animation = null;
        animation.Kill(complete: true);
        _levelIncrease.Setup(Model.Dragon.Color, Model.OldDragon.Level, Model.Dragon.Level);
        _stats.Setup(Model.OldDragon, Model.Dragon);
        _continueButton.Object.SetActive(true);
    }
}
