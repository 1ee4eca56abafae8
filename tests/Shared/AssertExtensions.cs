/*
 * Adds Assert.Near, which accepts vectors whose distance is at most the tolerance, limit included.
 */
namespace Linxi.Harness;

static class AssertExtensions
{
    extension(Assert)
    {
        public static void Near(Vector3 expected, Vector3 actual, float tolerance = 0.001f) =>
            Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"{actual} is not within {tolerance} of {expected}");
    }
}
