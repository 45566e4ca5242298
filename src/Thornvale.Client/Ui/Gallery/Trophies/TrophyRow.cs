using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Gallery.Trophies;

public sealed class TrophyRow : Button
{
    [SceneField] ListRow _row = null!;
    [SceneField] CanvasGroup _group = null!;

    public string Title { set => _row.Title = value; }

    public void Appear(float delay) => _group.FadeTo(1, .25f).From(0).Delay(delay);
}
