using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Teams;

/// <summary>Stands where the editors show a team's opponents, when nobody knows yet whom it will meet.</summary>
/// <param name="Picture">The name of a picture.</param>
/// <param name="WordsIds">The key of a sentence.</param>
public sealed record OpponentsNote(string Picture, string WordsIds);

public sealed class OpponentsNotePresenter : PanelBase<OpponentsNote>
{
    [SceneField] Image _picture = null!;
    [SceneField] LocalizableText _words = null!;
    [Inject] IAssets _assets = null!;

    protected override void BindModel()
    {
        _picture.Sprite = _assets.Get<Sprite>(Model.Picture);
        _words.IDS = Model.WordsIds;
    }
}
