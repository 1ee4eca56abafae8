namespace Linxi.Game;

/// <summary>A parsed formula: a number, a variable, or an operation on two formulas.</summary>
public sealed class BCalTree
{
    const float Zero = 0.0001f;

    readonly char operation;
    readonly BCalTree? left, right;
    readonly string name = "";
    readonly float? number;

    BCalTree(string token) => (name, number) = (token, Values.NumberOrNull(token));

    BCalTree(char operation, BCalTree left, BCalTree right) => (this.operation, this.left, this.right) = (operation, left, right);

    public IEnumerable<string> Variables =>
        left != null && right != null ? left.Variables.Concat(right.Variables) : number == null ? [name] : [];

    public static BCalTree Leaf(string token) => new(token);

    public static BCalTree Operation(char operation, BCalTree left, BCalTree right) => new(operation, left, right);

    public float Calculate(Func<string, float> valueOf)
    {
        if (left == null || right == null) return number ?? valueOf(name);
        float a = left.Calculate(valueOf), b = right.Calculate(valueOf);
        bool isByZero = operation is '/' or '%' && Math.Abs(b) < Zero;
        if (isByZero) Log.Info("another is zero");
        return operation switch
        {
            '+' => a + b,
            '-' => a - b,
            '*' => a * b,
            '/' => isByZero ? 1 : a / b,
            '%' => isByZero ? a : a % b,
            '^' => MathF.Pow(a, b),
            '@' => Math.Max(a, b),
            _ => Math.Min(a, b),
        };
    }
}
