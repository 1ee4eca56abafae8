/*
 * Gives Assert a Near check that measures straight-line distance, not each coordinate by itself.
 */
namespace Linxi.Harness;

static class Nearness
{
    extension(Assert)
    {
        public static void Near(Vector3 expected, Vector3 actual, float within = 0.001f) =>
            Assert.True(Vector3.Distance(expected, actual) <= within, $"{actual} is not within {within} of {expected}");
    }
}
