using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Teams;

/// <summary>How strong the player's team is. Against another player's it bears his name.</summary>
public sealed class TeamPower : Component
{
    [SceneField] SceneObject _alone = null!, _signed = null!;
    [SceneField] PlayerIconPresenter _player = null!;
    [SceneField] Text _name = null!;
    [SceneField] List<Text> _numbers = null!;
    [Inject] LocalizationManager _texts = null!;

    public int Value { set => _numbers.ForEach(number => number.Value = _texts.FormatAsNumber(value)); }

    public ProfileInfo? Owner
    {
        set
        {
            _alone.SetActive(value == null);
            _signed.SetActive(value != null);
            if (value == null) return;
            _player.Setup(value);
            _name.Value = Text.Escape(value.Username);
        }
    }
}
