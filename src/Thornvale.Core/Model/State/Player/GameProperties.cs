using System.Globalization;

namespace Thornvale.Core.Model.State;

/// <summary>
/// Flags and choices of the client that the server keeps for the player. Each change hands the whole map to whoever listens;
/// what comes from the server is no change.
/// </summary>
[JsonConverter(typeof(GamePropertiesConverter))]
public class GameProperties
{
    Dictionary<string, object?> _properties = [];

    public event Action<IReadOnlyDictionary<string, object?>>? PropertiesChanged;

    [JsonIgnore]
    public IReadOnlyDictionary<string, object?> All => _properties;

    // The server spells it so.
    public Difficulty CurrentDifficulty { get => GetDifficulty("currentDiffculty"); set => SetDifficulty("currentDiffculty", value); }
    public bool FirstAscensionShown { get => GetBool("firstAscension"); set => SetBool("firstAscension", value); }
    public bool WideLobbyShown { get => GetBool("wideLobby"); set => SetBool("wideLobby", value); }
    public bool FacebookLinkSuggestion { get => GetBool("facebookLinkSuggestion"); set => SetBool("facebookLinkSuggestion", value); }
    public bool DiscordSuggestion { get => GetBool("discordSuggestion"); set => SetBool("discordSuggestion", value); }
    public bool StarterPackDisplayed { get => GetBool("starterPackOffer"); set => SetBool("starterPackOffer", value); }
    public bool FounderPackDisplayed { get => GetBool("founderPackOffer"); set => SetBool("founderPackOffer", value); }
    public bool DontShowInformationAboutSendingHeroesToInbox
    {
        get => GetBool("dontShowInformationAboutSendingHeroesToInbox");
        set => SetBool("dontShowInformationAboutSendingHeroesToInbox", value);
    }
    public bool PersonalizedAdConsent { get => GetBool("personalizedAdConsent"); set => SetBool("personalizedAdConsent", value, forceSync: true); }
    public bool HasSetPersonalizedAdConsent => HasKey("personalizedAdConsent");
    public bool UeSurveyShown { get => GetBool("UE_SURVEY"); set => SetBool("UE_SURVEY", value); }
    public bool IsLuckyScroll => GetBool("SCROLL_LOTTERY_BONUS_LUCK");
    public string LastTitanGuild => GetString("lastTitanGuild");
    public string GlobalChatLanguage => GetString("globalChatLanguage");
    public int GlobalChatChannel => GetInt("globalChatChannel");
    public string SelectedFirstHero => GetString("selectedFirstHero");

    public bool HasKey(string key) => _properties.ContainsKey(key);
    public bool GetBool(string key) => _properties.GetValueOrDefault(key) is true;

    /// <summary>0 also for a text that is no number.</summary>
    public int GetInt(string key)
    {
        try { return Convert.ToInt32(_properties.GetValueOrDefault(key), CultureInfo.InvariantCulture); }
        catch (Exception e) when (e is FormatException or InvalidCastException or OverflowException) { return 0; }
    }

    public string GetString(string key) => Convert.ToString(_properties.GetValueOrDefault(key), CultureInfo.InvariantCulture) ?? "";
    public Difficulty GetDifficulty(string key) => HasKey(key) && Enum.TryParse(GetString(key), out Difficulty difficulty) ? difficulty : Difficulty.NORMAL;

    /// <param name="forceSync">Tells the server also when nothing has changed.</param>
    public void SetBool(string key, bool value, bool forceSync = false) => Set(key, value, forceSync || GetBool(key) != value);
    public void SetInt(string key, int value) => Set(key, value, GetInt(key) != value);
    public void SetString(string key, string value) => Set(key, value, GetString(key) != value);
    public void SetDifficulty(string key, Difficulty value) => Set(key, value, GetDifficulty(key) != value);
    public void SetProperties(Dictionary<string, object?> properties) => _properties = properties;

    void Set(string key, object value, bool changed)
    {
        if (!changed) return;
        _properties[key] = value;
        PropertiesChanged?.Invoke(_properties);
    }
}

sealed class GamePropertiesConverter : PartConverter<GameProperties, Dictionary<string, object?>>
{
    protected override void Fill(GameProperties part, Dictionary<string, object?> json) => part.SetProperties(json);
    protected override Dictionary<string, object?> ToJson(GameProperties part) => new(part.All);
}
