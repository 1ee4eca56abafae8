namespace Linxi.Game.Tests;

static class FootSliding
{
    /// <summary>
    /// Watches a walker for three seconds, and returns the speed at which a foot slides ahead while it is planted.
    /// </summary>
    public static float Slip(this HeadlessRun run, SceneObject foot, Vector3 ahead)
    {
        var speeds = Enumerable.Range(0, 180).Select(_ =>
        {
            var before = foot.Position;
            run.Step();
            return Vector3.Dot(foot.Position - before, ahead) / Time.Delta;
        });
        return speeds.Order().ElementAt(180 / 8);
    }
}
