namespace Linxi.Game;

/// <summary>A screen that doesn't always have something to show. While it has nothing, no route leads there.</summary>
interface IConditionalScreen
{
    /// <param name="detail">The part of the route after the colon.</param>
    static abstract bool Answers(string detail);
}
