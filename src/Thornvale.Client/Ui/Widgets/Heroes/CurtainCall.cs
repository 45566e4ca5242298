namespace Thornvale.Client.Ui.Widgets;

/// <summary>The heroes in a row after their battle.</summary>
public sealed class CurtainCall : Component
{
    const string Bow = "skill";
    const int BetweenFigures = 178;

    /// <summary>Who stands in the middle is drawn over those at the sides.</summary>
    static readonly int[] FiguresFromLeft = [0, 3, 2, 4, 1];

    [SceneField] List<Figure> _figures = null!;
    [Inject] IAssets _assets = null!;

    public void Setup(IReadOnlyList<Creature> team)
    {
        foreach (var (i, figure) in _figures.Index())
        {
            var name = team.ElementAtOrDefault(i)?.AppearanceId;
            figure.Data = name != null && _assets.Has(typeof(FigureData), name) ? _assets.Get<FigureData>(name) : null;
        }
        var count = Math.Min(team.Count, _figures.Count);
        foreach (var (place, i) in FiguresFromLeft.Where(i => i < count).Index())
            _figures[i].Rect.AnchoredPosition = new((place - (count - 1) / 2f) * BetweenFigures, _figures[i].Rect.AnchoredPosition.Y);
    }

    public void TakeBow()
    {
        foreach (var figure in _figures) figure.Play(Bow);
    }
}
