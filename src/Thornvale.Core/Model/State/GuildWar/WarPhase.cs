using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.State;

[JsonConverter(typeof(StringOptionalEnumConverter<WarPhase>))]
public enum WarPhase { UNDEFINED, UNAVAILABLE, PRE_SIGN_UP, POST_SIGN_UP, PREPARATION, PLANNING, WAR, FINISHED }
