namespace Thornvale.Guilds.War;

/// <summary>What attacks, defence, gifts for the guild and its victory have brought in this war, each up to its limit.</summary>
public sealed class GuildWarIndividualPointTracker : Component
{
    [SceneField] Text _attack = null!, _defence = null!, _coins = null!, _victory = null!;
    [Inject] LocalizationManager _texts = null!;

    public void Setup(IndividualWarPoints points, IndividualChestPoints rules)
    {
        _attack.Value = _texts.FormatAsScope(points.OffensePoints, rules.Offense.Limit);
        _defence.Value = _texts.FormatAsScope(points.DefensePoints, rules.Defense.Limit);
        _coins.Value = _texts.FormatAsScope(points.BankDonationPoints, rules.BankDonation.Limit);
        _victory.Value = _texts.FormatAsScope(points.WarVictoryPoints, rules.WarVictory.Limit);
    }
}
