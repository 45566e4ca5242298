namespace Thornvale.Core.Model.Config;

public enum CreatureSize
{
    NORMAL,
    SEMI_BOSS,
    BOSS,
    TITAN,
}
