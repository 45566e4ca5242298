using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;

namespace Thornvale.Social.Chat.Entries;

/// <summary>The points that something has brought in a war, and the shield of the field where it happened.</summary>
public sealed class ChatWarMark : Component
{
    [SceneField] Image _shield = null!;
    [SceneField] Text _field = null!, _points = null!;
    [SceneField] Sprite _ours = null!, _theirs = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(WarMark mark)
    {
        _shield.Object.SetActive(mark.Field > 0);
        _shield.Sprite = mark.IsOurSide ? _ours : _theirs;
        _field.Value = _texts.FormatAsNumber(mark.Field);
        _points.Value = _texts.FormatAsNumber(mark.Points, withSign: true);
    }
}
