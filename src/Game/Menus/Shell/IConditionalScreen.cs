namespace Linxi.Game;

/// <summary>A screen that doesn't always have something to show. While it has nothing, no route leads there.</summary>
interface IConditionalScreen
{
    /// <param name="detail">What follows the colon in the route.</param>
    static abstract bool Answers(string detail);
}
