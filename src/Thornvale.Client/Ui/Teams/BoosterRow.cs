using Thornvale.Client.Services.Teams;

namespace Thornvale.Client.Ui.Teams;

/// <summary>A booster that could come along, and what it is good for.</summary>
public sealed class BoosterRow : Component, IClickable
{
    [SceneField] BoosterButton _booster = null!;
    [SceneField] LocalizableText _name = null!, _description = null!;
    [SceneField] SceneObject _check = null!;

    /// <summary>The whole row is one button.</summary>
    protected override void Awake() => _booster.Object.Get<LongPressButton>()!.Enabled = false;

    /// <param name="isOff">There is no place for it.</param>
    public void Setup(BoosterInfo booster, bool isChosen, bool isOff)
    {
        _booster.Setup(booster);
        _check.SetActive(isChosen);
        (_name.IDS, _description.IDS) = (LocalizationHelper.BoosterNameKey(booster.Name), LocalizationHelper.BoosterDescriptionKey(booster.Name));
        _booster.Off = isOff;
    }
}
