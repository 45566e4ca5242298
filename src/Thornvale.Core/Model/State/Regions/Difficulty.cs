namespace Thornvale.Core.Model.State;

public enum Difficulty
{
    UNDEFINED,
    NORMAL,
    HARD,
    BRUTAL,
    INFERNO,
}
