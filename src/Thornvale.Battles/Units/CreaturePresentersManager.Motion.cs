using System.Numerics;

namespace Thornvale.Battles.Units;

/// <summary>Movements in which several creatures take part.</summary>
public sealed partial class CreaturePresentersManager
{
    const int MiddleSlot = 2;

    /// <param name="animationId">"fancy" lets the cards of the heroes fly in; with any other everybody just appears.</param>
    public Sequence SpawnCreatures(BattleTeam team, string animationId)
    {
        var sequence = new Sequence().Id($"CreaturePresentersManager - Spawn team: {team} {animationId}");
        foreach (var view in Of(team))
        {
            if (team == BattleTeam.HEROES && animationId == "fancy") FlyIn(sequence, view);
            else sequence.Insert(0, view.Spawn());
        }
        return sequence;
    }

    /// <summary>The middle card comes first. Each one jumps out of the lower edge and lands in its slot.</summary>
    void FlyIn(Sequence sequence, CreatureView view)
    {
        var (card, start) = (view.Rect, Math.Abs(view.Slot - MiddleSlot) * .06f);
        var x = card.Size.X * .25f * (view.Slot - MiddleSlot);
        (card.AnchoredPosition, card.Scale) = (new(x, -350), new(1));
        sequence
            .Insert(start, () => view.Spawn())
            .Insert(start, card.MoveTo(new(x, 100), .4f)).Insert(start, card.ScaleTo(1.25f, .3f))
            .Insert(start + .3f, card.ScaleTo(1, .3f).Ease(Eases.InQuad))
            .Insert(start + .4f, card.MoveTo(default, .2f).Ease(Eases.InQuad))
            .Insert(start + .6f, () => SparkleAt(view.EffectsRoot));
    }

    void SparkleAt(SceneObject root)
    {
        var effect = templates.Get("SpawnHeroCardEffect").Instantiate(root);
        new Sequence().For(effect).Interval(2).OnComplete(effect.Destroy);
    }

    /// <param name="notifyNeighbours">The whole row of heroes feels the blow.</param>
    public Sequence AttackedAnimation(CreatureBattleState creature, bool notifyNeighbours)
    {
        var sequence = new Sequence().Id("CreaturePresentersManager - AttackedAnimation");
        if (!_presenters.TryGetValue(creature, out var hit)) return sequence;
        sequence.Append(hit.AttackedAnimation());
        if (!notifyNeighbours || creature.Team != BattleTeam.HEROES) return sequence;

        sequence.Join(heroesSlots.Rect.MoveYTo(_neutralPosition - 10, .15f)).Append(heroesSlots.Rect.MoveYTo(_neutralPosition, .35f));
        foreach (var other in Of(BattleTeam.HEROES))
        {
            if (other == hit) continue;
            var way = hit.GetPosition() - other.GetPosition();
            other.NeighbourAttackedAnimation(way.Length() > .00001f ? Vector2.Normalize(way) : default, Math.Abs(other.Slot - hit.Slot) == 1);
        }
        return sequence;
    }
}
