using System.Globalization;

namespace Thornvale.Client.Analytics;

/// <summary>Makes the events of one domain: a method for each, which says all of it in one expression. It sends nothing.</summary>
/// <param name="category">Of its events, unless they name another.</param>
public abstract class EventBase(AnalyticsContext context, string category)
{
    protected DateTimeOffset Now => context.Now;

    protected AnalyticsEvent CreateEvent(string name) => CreateEvent(category, name);
    protected AnalyticsEvent CreateEvent(string otherCategory, string name) => context.CreateEvent(otherCategory, name);

    protected static string Dragon(DragonData dragon) => $"{dragon.DragonConfigId}_{dragon.Stars}_{dragon.Level}";

    /// <summary>Some cultures write a minus of their own.</summary>
    protected static string HexCoordinates(string mapId, Axial hexCoords) =>
        string.Create(CultureInfo.InvariantCulture, $"{mapId}_{hexCoords.Q}_{hexCoords.R}");
}
