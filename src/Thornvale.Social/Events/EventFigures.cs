namespace Thornvale.Social.Events;

/// <summary>Who is on an event's banner comes in person.</summary>
public sealed class EventFigures(IAssets assets, GameConfig config)
{
    const string Before = "bundle://", After = "_card";

    /// <summary>As large as there is room, and not at all for a banner that is a picture.</summary>
    /// <returns>Whether somebody is there.</returns>
    public bool Show(Figure figure, string bannerUrl, float scale, float mostHeight)
    {
        figure.Data = Find(bannerUrl);
        figure.Object.SetActive(figure.Data != null);
        if (figure.Data != null) figure.Rect.Scale = new(Math.Min(scale, mostHeight / figure.Bounds.H));
        return figure.Data != null;
    }

    FigureData? Find(string bannerUrl)
    {
        if (!bannerUrl.StartsWith(Before, StringComparison.Ordinal) || !bannerUrl.EndsWith(After, StringComparison.Ordinal)) return null;
        var name = bannerUrl[Before.Length..^After.Length];
        var look = config.CreaturesConfig.GetCreatureConfig(name)?.AppearanceId ?? name;
        return assets.Has(typeof(FigureData), look) ? assets.Get<FigureData>(look) : null;
    }
}
