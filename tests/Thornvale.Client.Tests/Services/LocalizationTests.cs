using System.Globalization;

namespace Thornvale.Client.Tests.Services;

public class LocalizationTests
{
    static LocalizationManager Texts(string device, string? chosen = null)
    {
        var settings = new SettingsStore();
        if (chosen != null) settings.SetString("language", chosen);
        return new(settings, new([typeof(LocalizationManager).Assembly]), new MemoryLog(), CultureInfo.GetCultureInfo(device));
    }

    [Theory]
    [InlineData("en", null, "en", "en", 3)]
    [InlineData("de-AT", null, "de", "de-AT", 2)]
    [InlineData("tr", null, "en", "en", 1)]
    [InlineData("de-AT", "pl", "pl", "pl", 3)]
    [InlineData("de-AT", "de", "de", "de-AT", 2)]
    public void The_language_comes_from_the_player_or_the_device(string device, string? chosen, string language, string culture, int how)
    {
        var texts = Texts(device, chosen);
        Assert.Equal((language, culture, how), (texts.CurrentLanguage, texts.GetCultureInfo().Name, texts.LocaleDebugCode));
    }

    [Fact]
    public void Whoever_goes_back_to_the_language_of_his_system_has_his_country_s_dates_again()
    {
        var texts = Texts("de-AT", chosen: "pl");
        texts.ChangeLanguage("de", new Dictionary<string, string>());
        Assert.Equal("de-AT", texts.GetCultureInfo().Name);
    }

    [Fact]
    public void A_new_language_keeps_the_texts_that_it_lacks()
    {
        var texts = Texts("en");
        texts.ChangeLanguage("nl", new Dictionary<string, string>
        {
            ["global.labels.days"] = "{0|dag|dagen}", ["fire"] = "vuur", ["hello"] = "Hallo {0}", ["slip"] = "{0} en {1", ["stay"] = "{1}, {0|dag|dagen}",
        });
        Assert.Equal("Hallo vuur", texts.GetText("hello", "fire"));
        Assert.Equal("unknown.key", texts.GetText("unknown.key"));
        Assert.Equal("{0} en {1", texts.GetText("slip", 1, 2));
        Assert.Equal(["Hanna, 1 dag", "Hanna, 1.200 dagen"], new[] { "1", "1.200" }.Select(days => texts.GetText("stay", days, "Hanna")));
        Assert.Equal(["Less than a day", "1 dag", "2 dagen"], new[] { 3_600, 100_000, 172_800 }.Select(seconds => texts.FormatAsDaysTimeout(seconds)));
        Assert.Equal("1.000M", texts.FormatAsShortNumber(999_999_999));
    }

    [Theory]
    [InlineData("de", "{0|Tag|Tage}", "0 Tage, 1 Tag, 2 Tage, 12 Tage, 21 Tage, 1.224 Tage")]
    [InlineData("fr", "{0|jour|jours}", "0 jour, 1 jour, 2 jours, 12 jours, 21 jours, 1 224 jours")]
    [InlineData("pl", "{0|dzień|dni|dni}", "0 dni, 1 dzień, 2 dni, 12 dni, 21 dni, 1 224 dni")]
    [InlineData("ru", "{0|день|дня|дней}", "0 дней, 1 день, 2 дня, 12 дней, 21 день, 1 224 дня")]
    public void A_number_has_the_word_that_its_language_wants(string language, string text, string expected)
    {
        var texts = Texts(language);
        texts.ChangeLanguage(language, new Dictionary<string, string> { ["count"] = text });
        var counted = string.Join(", ", new[] { 0, 1, 2, 12, 21, 1224 }.Select(number => texts.GetText("count", texts.FormatAsNumber(number))));
        Assert.Equal(expected, counted.Replace('\u00a0', ' ').Replace('\u202f', ' '));
    }

    [Theory]
    [InlineData("en", "Epic Warrior, Epic Warrior, Epic")]
    [InlineData("de", "Episch Kriegerin, Episch Krieger, Episch")]
    [InlineData("ru", "Эпическая Воительница, Эпический Воин, Эпическая")]
    public void A_word_fits_whom_it_is_said_of(string language, string expected)
    {
        var texts = Texts(language);
        string Kind(string hero) => string.Join(" ", new[] { LocalizationHelper.Rarity(CreatureRarity.EPIC), LocalizationHelper.CreatureClass(CreatureClass.WARRIOR) }
            .Select(word => texts.GetText(texts.SaidOf(LocalizationHelper.CreatureName(hero), word))));
        var relic = texts.GetText(LocalizationHelper.Rarity(CreatureRarity.EPIC, GameItemCategory.RELIC));
        Assert.Equal(expected, $"{Kind("nyx")}, {Kind("oldwick")}, {relic}");
    }

    [Theory]
    [InlineData("en-GB", "6 March 2030, 18:05")]
    [InlineData("en-US", "March 6, 2030, 6:05 PM")]
    [InlineData("pl", "6 marca 2030, 18:05")]
    [InlineData("de", "6. März 2030, 18:05")]
    [InlineData("fr", "6 mars 2030, 18:05")]
    [InlineData("pt-BR", "6 de março de 2030, 18:05")]
    [InlineData("es", "6 de marzo de 2030, 18:05")]
    [InlineData("ru", "6 марта 2030 г., 18:05")]
    [InlineData("it", "6 marzo 2030, 18:05")]
    public void Dates_are_written_as_in_the_language(string culture, string expected) => Assert.Equal(expected,
        new DateTimeOffset(2030, 3, 6, 18, 5, 0, default).ToPrettyDateWithTime(CultureInfo.GetCultureInfo(culture)).Replace('\u202f', ' '));

    [Theory]
    [InlineData(99_999, "99,999", "99,999")]
    [InlineData(123_456, "123K", "123.4K")]
    [InlineData(1_250_000, "1.3M", "1.2M")]
    [InlineData(1_999_999, "2M", "1.9M")]
    [InlineData(999_999_999, "1B", "999.9M")]
    [InlineData(int.MaxValue, "2.1B", "2.1B")]
    [InlineData(-150_000, "-150K", "-150K")]
    public void Long_numbers_become_short(int value, string number, string currency)
    {
        var texts = Texts("en");
        Assert.Equal(number, texts.FormatAsShortNumber(value));
        Assert.Equal(currency, texts.FormatAsCurrency(value));
    }

    [Theory]
    [InlineData(90_061, 2, "1d 1h")]
    [InlineData(90_061, 3, "1d 1h 1m")]
    [InlineData(86_460, 2, "1d")]
    [InlineData(86_460, 3, "1d 0h 1m")]
    [InlineData(59, 2, "59s")]
    [InlineData(0, 2, "")]
    public void Timers_show_their_largest_parts(long seconds, int parts, string text) => Assert.Equal(text, Texts("en").FormatAsTimer(seconds, parts));

    [Fact]
    public void Percentages_and_signs()
    {
        var texts = Texts("en");
        Assert.Equal("13%", texts.FormatAsPercent(.125f));
        Assert.Equal("+25%", texts.FormatAsPercent(.25f, withSign: true));
        Assert.Equal("-25%", texts.FormatAsPercent(-.25f, withSign: true));
        Assert.Equal(["+7", "-7", "0"], new[] { 7, -7, 0 }.Select(value => texts.FormatAsRawNumber(value, withSign: true)));
        Assert.Equal("1.2%", texts.FormatDropRate(.0123f));
        Assert.Equal("-", texts.FormatDropRate(.00005f));
        Assert.Equal("5%", texts.FormatStat(Statistics.CRI_CHANCE, ModificationType.ADD, 5));
    }

    [Fact]
    public void A_quest_writes_out_its_parameters_and_says_when_it_has_too_few()
    {
        var texts = Texts("de-DE");
        var quest = new QuestConfig { Name = "region", NameParameters = ["naporia", "HARD"] };
        var (key, parameters) = texts.GetPathOfDestinyQuestName(quest);
        Assert.Equal("path_of_destiny.mission.region", key);
        Assert.Equal(["region.naporia.in_sentence", "hexmap.grind.difficulty_hard"], parameters);
        quest.NameParameters = ["naporia"];
        Assert.Contains("INCORRECT PARAMETERS", texts.GetPathOfDestinyQuestName(quest).Key);
        Assert.Equal(["1.200"], texts.GetPathOfDestinyQuestName(new() { Name = "count_open_scroll", NameParameters = ["1200"] }).Parameters);
    }

    [Fact]
    public void A_scroll_names_the_rarities_that_it_can_call()
    {
        ScrollsConfig scrolls =
            [new() { ScrollId = "old", HeroesProbabilities = new() { [CreatureRarity.COMMON] = 0, [CreatureRarity.RARE] = .9f, [CreatureRarity.EPIC] = .1f } }];
        Assert.Equal("<color=#78B8FF>Rare</color>, <color=#CA8CFF>Epic</color>", LocalizationHelper.ScrollDescription("old", scrolls, Texts("en")));
        Assert.Equal("", LocalizationHelper.ScrollDescription("unknown", scrolls, Texts("en")));
    }
}
