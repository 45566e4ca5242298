namespace Thornvale.Combat.Rules;

/// <summary>The names of the effects that the screen plays on the targets of skills whose configuration names none.</summary>
public static class AutoCommonEffectsHelper
{
    public const string HEAL = "heal_up_effect_animation";
    public const string MANA = "mana_up_effect_animation";
    public const string RESURRECT = "resurrect_effect_animation";
    public const string REMOVE_EFFECTS_ALLY = "cleanse_effect_animation";
    public const string REMOVE_EFFECTS_OPPONENT = "strip_effect_animation";
}
