using Thornvale.Stage;

namespace Thornvale.Content.Figures;

/// <summary>
/// Arms with what their hands hold. Held icons have the haft at the lower left (gear.json turns
/// those that have not): the grip comes to the hand, and a haft leans 18 degrees outwards.
/// Shields and other round things are held by the middle and lie over the arm.
/// </summary>
sealed class ArmBuilder(BoardBuilder boards, CreatureBook book, ArmRecipe arms, Skeleton skeleton)
{
    static readonly string[] HeldByMiddle =
        ["shield", "bow", "book", "ball", "drum", "lantern", "bomb", "potion", "bell", "basket", "pot", "harp", "flask", "bowl",
            "sands", "sign", "gear", "amphora"];

    /// <param name="side">-1 is the figure's right, on the left of the screen.</param>
    public IEnumerable<FigureBoard> Build(int side, Gear? held)
    {
        string bone = skeleton.Side("arm", side), grip = skeleton.Side("grip", side);
        float half = arms.Width / 2, length = arms.Length;
        var place = Place(side, held);
        var hand = Hand(side, held);
        bool middle = held != null && Array.Exists(HeldByMiddle, held.Icon.Contains);
        if (held != null && !middle) yield return Held(grip, held, side, hand, held.Size * .24f, -27);
        var palm = arms.HandPath == null ? Shapes.Oval(0, length + 2, half * 1.02f, half) : Shapes.Svg(arms.HandPath);
        yield return boards.Cut(bone, arms.Hand, palm, place);
        float cuff = half * 1.12f, end = length - half * .5f;
        var sleeve = Shapes.Svg(arms.SleevePath ?? $"M{-half},{-half * .4f} Q0,{-half * 1.5f} {half},{-half * .4f} L{cuff},{end} Q0,{length + half * .15f} {-cuff},{end} Z");
        bool pinned = arms.Pins && (side < 0 || held != null); // the empty left arm hangs behind the body
        yield return boards.Cut(bone, arms.Sleeve, sleeve, place) with { Pin = pinned ? [side * arms.X, arms.Y] : null };
        if (held != null && middle) yield return Held(grip, held, side, hand, 0, 0);
    }

    public SKPoint Hand(int side, Gear? held) => Place(side, held).MapPoint(0, arms.Length + 2);

    SKMatrix Place(int side, Gear? held) =>
        SKMatrix.CreateScale(-side, 1).PostConcat(SKMatrix.CreateRotationDegrees(-side * (held == null ? arms.Spread : arms.Reach)))
        .PostConcat(SKMatrix.CreateTranslation(side * arms.X, arms.Y));

    FigureBoard Held(string bone, Gear held, int side, SKPoint hand, float grip, float lean) =>
        boards.FromIcon(bone, held, SKMatrix.CreateRotationDegrees(book.HaftTurn(held.Icon))
            .PostConcat(SKMatrix.CreateTranslation(grip + held.X, -grip + held.Y)).PostConcat(SKMatrix.CreateRotationDegrees(lean + held.Turn))
            .PostConcat(SKMatrix.CreateScale(side, 1)).PostConcat(SKMatrix.CreateTranslation(hand.X, hand.Y)));
}
