using Thornvale.Core.Model.Config;

namespace Thornvale.Social.Events;

/// <summary>Who is on an event's banner comes in person.</summary>
public sealed class EventFigures(IAssets assets, GameConfig config)
{
    const string Before = "bundle://", After = "_card";

    /// <returns>Nothing for a banner that is a picture.</returns>
    public FigureData? Find(string bannerUrl)
    {
        if (!bannerUrl.StartsWith(Before, StringComparison.Ordinal) || !bannerUrl.EndsWith(After, StringComparison.Ordinal)) return null;
        var name = bannerUrl[Before.Length..^After.Length];
        var look = config.CreaturesConfig.GetCreatureConfig(name)?.AppearanceId ?? name;
        return assets.Has(typeof(FigureData), look) ? assets.Get<FigureData>(look) : null;
    }
}
