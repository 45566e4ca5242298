namespace Thornvale.Core.Model.Config;

/// <summary>Recipes that turn one item into another for a price.</summary>
public class MixersConfig : List<MixerConfig>
{
    public MixerConfig? GetConfig(string id) => Find(mixer => mixer.MixId == id);
}

public class MixerConfig
{
    public string MixId { get; set; } = "";
    public SimpleGameItem InputItem { get; set; } = new();
    public SimpleGameItem OutputItem { get; set; } = new();
    public Price Price { get; set; }
}
