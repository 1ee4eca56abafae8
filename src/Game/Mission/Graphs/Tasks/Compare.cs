/*
 * Reads both numbers anew at each check and turns the sign of their order into the answer for the
 * chosen relation.
 */
namespace Linxi.Game;

/// <summary>Compares two numbers.</summary>
public sealed class Compare : ConditionTask
{
    public enum Relation { Less, LessOrEqual, Equal, Unequal, GreaterOrEqual, Greater }

    public FloatParameter a, b;
    public Relation @is = Relation.Equal;

    protected override string? Mistake => a == null || b == null ? "Compare needs a and b" : null;

    public override bool Check()
    {
        // For 2 and 3 the order is negative, so Less, LessOrEqual and Unequal hold. Equal allows
        // no tolerance.
        int order = a.In(blackBoard).CompareTo(b.In(blackBoard));
        return @is switch
        {
            Relation.Less => order < 0,
            Relation.LessOrEqual => order <= 0,
            Relation.Equal => order == 0,
            Relation.Unequal => order != 0,
            Relation.GreaterOrEqual => order >= 0,
            _ => order > 0,
        };
    }
}
