using Newtonsoft.Json.Linq;

namespace Thornvale.Server.World;

/// <summary>Adds the recipes of the mixers, whole families at a time.</summary>
static class MixerReader
{
    public static void Read(JObject file, MixersConfig mixers)
    {
        foreach (var family in file.PropertyValues().SelectMany(families => families).Select(family => WorldFiles.Create<Family>((JObject)family)))
        {
            string[] inputs = [.. ItemReader.Expand(family.Input)], outputs = [.. ItemReader.Expand(family.Output)];
            foreach (var (place, recipe) in ItemReader.Expand(family.Recipes).Index())
                mixers.Add(new()
                {
                    MixId = recipe, Price = family.Price, OutputItem = new() { Name = outputs[place], Amount = 1 },
                    InputItem = new() { Name = inputs[place % inputs.Length], Amount = family.Amount }, // one for all, or one for each
                });
        }
    }

    sealed class Family
    {
        public string Recipes { get; set; } = "";
        public string Input { get; set; } = "";

        /// <summary>So much of it makes one of the output.</summary>
        public int Amount { get; set; }
        public string Output { get; set; } = "";
        public Price Price { get; set; }
    }
}
