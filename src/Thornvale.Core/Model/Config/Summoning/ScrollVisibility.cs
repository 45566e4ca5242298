using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Config;

/// <summary>When the altar shows a scroll.</summary>
[JsonConverter(typeof(StringOptionalEnumConverter<ScrollVisibility>))]
public enum ScrollVisibility
{
    HIDDEN,
    WHEN_OWNED,
    ALWAYS,
}
