using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Teams;

/// <summary>A place for a booster. A locked one opens with a higher level.</summary>
public sealed class BoosterButton : Component, IClickable
{
    [SceneField] ItemIcon _icon = null!;
    [SceneField] SceneObject _empty = null!, _locked = null!, _halo = null!;
    [SceneField] Text _amount = null!;
    [Inject] LocalizationManager _texts = null!;

    public bool Selected { set => _halo.SetActive(value); }
    public bool Off { set => _icon.Off = value; }

    public void Setup(BoosterInfo? booster, bool isLocked = false)
    {
        Selected = false;
        _icon.Object.SetActive(booster != null && !isLocked);
        _empty.SetActive(booster == null && !isLocked);
        _locked.SetActive(isLocked);
        _amount.Object.SetActive(booster != null);
        if (booster == null) return;
        _icon.Setup(new GameItem { Name = booster.Name });
        _amount.Value = booster.Amount == BoosterInfo.Endless ? "∞" : _texts.FormatAsScope(Math.Min(booster.Amount, booster.Config.MaxAmount), booster.Amount);
    }
}
