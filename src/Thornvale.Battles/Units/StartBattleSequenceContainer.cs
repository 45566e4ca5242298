namespace Thornvale.Battles.Units;

/// <summary>How battles begin, by id. An unknown id gives the usual beginning.</summary>
public sealed class StartBattleSequenceContainer(DefaultStartBattleSequence defaultBattleSequence, StartTutorialBattleSequence tutorialBattleSequence)
{
    const string Tutorial = "dragon_tutorial";

    public StartBattleSequence Get(string id) => id == Tutorial ? tutorialBattleSequence : defaultBattleSequence;
}
