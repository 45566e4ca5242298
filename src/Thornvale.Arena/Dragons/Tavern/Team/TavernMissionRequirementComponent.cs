namespace Thornvale.Arena.Dragons;

/// <summary>One thing that a mission wants, with a tick in place of its picture when somebody brings it: five of them stand in a row.</summary>
public sealed class TavernMissionRequirementComponent : Component
{
    [SceneField] Text _text = null!;
    [SceneField] SceneObject _fulfilled = null!;
    [SceneField] ImageFromBundle2 _picture = null!;
    [Inject] TavernRequirementTexts _texts = null!;

    public void Setup(TavernMissionRequirement requirement, TavernMissionRequirement.Progress parameter)
    {
        _text.Value = _texts.Describe(requirement.Type, parameter);
        _text.Color = parameter.Fulfilled ? Palette.Positive : Palette.Text;
        _fulfilled.SetActive(parameter.Fulfilled);
        var picture = parameter.Fulfilled ? null : TavernRequirementTexts.PictureOf(requirement.Type, parameter);
        _picture.Object.Parent!.SetActive(picture != null);
        _picture.Setup(picture);
    }
}
