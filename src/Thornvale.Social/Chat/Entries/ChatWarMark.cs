namespace Thornvale.Social.Chat.Entries;

/// <summary>The points that something has brought in a war, and the shield of the field where it happened.</summary>
public sealed class ChatWarMark : Component
{
    [SceneField] FieldShield _shield = null!;
    [SceneField] ImageFromBundle2 _picture = null!;
    [SceneField] Text _points = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(WarMark mark)
    {
        _shield.Object.SetActive(mark.Field > 0);
        _shield.Show(mark.Field, mark.IsOurSide);
        _picture.Object.SetActive(mark.Picture.Length > 0);
        if (mark.Picture.Length > 0) _picture.Setup(mark.Picture);
        _points.Value = _texts.FormatAsNumber(mark.Points, withSign: true);
    }
}
