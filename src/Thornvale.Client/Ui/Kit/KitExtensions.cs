namespace Thornvale.Client.Ui.Kit;

/// <summary>What pieces of the interface do again and again with pictures, texts and buttons.</summary>
public static class KitExtensions
{
    /// <summary>Layout files list the pictures of a family in the order of its enumeration, without the undefined value.</summary>
    /// <returns>Nothing for what has no picture of its own.</returns>
    public static T? For<T>(this T[] family, TileColor color) where T : class => At(family, (int)color - 1);
    public static T? For<T>(this T[] family, CreatureRarity rarity) where T : class => At(family, (int)rarity - 1);

    /// <summary>Shows the text of a key in the player's language or, without a key, the words as they are. Nothing to say hides the text.</summary>
    public static void SetText(this Text text, string words, string ids = "")
    {
        text.Object.SetActive(words.Length > 0 || ids.Length > 0);
        if (text.Object.Get<LocalizableText>() is { } localizable)
        {
            var hadWords = !localizable.Enabled;
            localizable.Enabled = ids.Length > 0;
            if (ids.Length > 0)
            {
                localizable.IDS = ids;
                if (hadWords) localizable.Translate(); // over the words, also when the key is the old one
                return;
            }
        }
        text.Value = words;
    }

    public static void SetSprite(this Image image, Sprite? sprite)
    {
        image.Sprite = sprite;
        image.Object.SetActive(sprite != null);
    }

    static T? At<T>(T[] family, int index) where T : class => index >= 0 && index < family.Length ? family[index] : null;
}
