using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>The title of a screen about a field, which has its number from the map.</summary>
public sealed class FieldTitle : Component
{
    [SceneField] TitleRibbon _title = null!;
    [SceneField] FieldShield _shield = null!;
    [Inject] GuildWarFieldsService _fields = null!;

    /// <param name="titleIds">A key.</param>
    public void Show(FieldIdType field, string titleIds)
    {
        _title.TitleIds = titleIds;
        _shield.Show(_fields.GetDisplayIndexForField(field), _fields.IsFieldOwned(field));
    }
}
