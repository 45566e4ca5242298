using Newtonsoft.Json.Linq;

namespace Thornvale.Core.Model.Config;

public class QuestsConfig : Dictionary<string, QuestConfig>;

/// <summary>A quest. The type selects the class; a type without a class of its own is read as this one.</summary>
[JsonConverter(typeof(QuestConfigConverter))]
public class QuestConfig
{
    /// <summary>The text keys of title and description, and the values that go into them.</summary>
    public string Name { get; set; } = "";
    public string Description { get; set; } = "";
    public string[] NameParameters { get; set; } = [];
    public string[] DescParameters { get; set; } = [];
    public string Type { get; set; } = "";

    /// <summary>The progress that completes the quest.</summary>
    public int Target { get; set; }
}

/// <summary>A quest whose goal has details of its own.</summary>
public abstract class QuestConfig<TData> : QuestConfig where TData : new()
{
    public TData TypeData { get; set; } = new();
}

public class FinishBattleQuestConfig : QuestConfig<FinishBattleQuestConfig.Data>
{
    public class Data
    {
        public string[] BattleIds { get; set; } = [];
        public BattleType[] BattleTypes { get; set; } = [];
        public BattleStatus[] BattleResult { get; set; } = [];
    }
}

public class VisitFeatureQuestConfig : QuestConfig<VisitFeatureQuestConfig.Data>
{
    public class Data
    {
        public string Feature { get; set; } = "";
    }
}

public class VisitRegionQuestConfig : QuestConfig<VisitRegionQuestConfig.Data>
{
    public class Data
    {
        public string Region { get; set; } = "";
        public Difficulty Difficulty { get; set; }
    }
}

public class ClaimHexMapStarsQuestConfig : QuestConfig<ClaimHexMapStarsQuestConfig.Data>
{
    public class Data
    {
        public int Stars { get; set; }
        public string[] HexMapId { get; set; } = [];
        public Difficulty Difficulty { get; set; }
    }
}

public class SpendResourceQuestConfig : QuestConfig<SpendResourceQuestConfig.Data>
{
    public class Data
    {
        public string Resource { get; set; } = "";
    }
}

public class CollectArtifactQuestConfig : QuestConfig<CollectArtifactQuestConfig.Data>
{
    public class Data
    {
        public CreatureRarity[] Rarities { get; set; } = [];
        public int[] Stars { get; set; } = [];
        public string[] Sets { get; set; } = [];
        public BattleType[] BattleTypes { get; set; } = [];
    }
}

public class FuseHeroQuestConfig : QuestConfig<FuseHeroQuestConfig.Data>
{
    public class Data
    {
        public string[] HeroIds { get; set; } = [];
        public CreatureRarity[] Rarities { get; set; } = [];
    }
}

sealed class QuestConfigConverter : VariantConverter<QuestConfig>
{
    protected override QuestConfig Create(JObject json, Type declaredType) => Discriminator(json, "Type") switch
    {
        "finish_battle" => new FinishBattleQuestConfig(),
        "visit_feature" => new VisitFeatureQuestConfig(),
        "visit_region" => new VisitRegionQuestConfig(),
        "claim_hex_map_stars_reward" => new ClaimHexMapStarsQuestConfig(),
        "spend_resource" => new SpendResourceQuestConfig(),
        "collect_artifact" => new CollectArtifactQuestConfig(),
        "fuse_hero" => new FuseHeroQuestConfig(),
        _ => new QuestConfig(),
    };
}
