using System.Collections;
using System.Globalization;
using Thornvale.Core.Model.Json;

namespace Thornvale.Client.Analytics;

static class PropertyText
{
    /// <summary>Lists and maps as JSON, everything else as it reads.</summary>
    public static string Of(object? value) => value is IEnumerable and not string ? ModelJson.Write(value) : Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
}
