namespace Thornvale.Guilds.War;

/// <summary>The coin by which a leader tells what to do with a field.</summary>
public sealed class AimMark : Component
{
    [SceneField] Image _coin = null!;
    [SceneField] Text _number = null!;
    [SceneField] Sprite _plain = null!, _attack = null!, _weaken = null!, _dontAttack = null!;

    public void Show(FieldAimType aim)
    {
        Object.SetActive(aim != FieldAimType.NONE);
        _coin.Sprite = aim switch
        {
            FieldAimType.ATTACK => _attack,
            FieldAimType.WEAKEN => _weaken,
            FieldAimType.DONT_ATTACK => _dontAttack,
            _ => _plain,
        };
        _number.Value = aim switch { FieldAimType.ATTACK_FIRST => "I", FieldAimType.ATTACK_SECOND => "II", FieldAimType.ATTACK_THIRD => "III", _ => "" };
    }
}
