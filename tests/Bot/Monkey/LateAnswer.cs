namespace Linxi.Bot;

/// <summary>Holds back an answer of the server for some time of the game, however fast that is played.</summary>
sealed class LateAnswer : Component
{
    readonly TaskCompletionSource isDue = new();

    public static Task In(float seconds)
    {
        var owner = new SceneObject("late answer");
        var answer = owner.Add<LateAnswer>();
        owner.Survive();
        owner.Destroy(seconds);
        return answer.isDue.Task;
    }

    protected override void Destroyed() => isDue.SetResult();
}
