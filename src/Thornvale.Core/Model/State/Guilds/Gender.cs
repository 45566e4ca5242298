using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.State;

[JsonConverter(typeof(StringOptionalEnumConverter<Gender>))]
public enum Gender { MALE, FEMALE }
