/*
 * Checks when coroutines go on, at 60 steps a second. Waiting notes the step number when it starts
 * and after each of its waits, so the list reached shows in which step each wait ended. A
 * coroutine runs up to its first wait as soon as it is started, hence the 0 that begins each list.
 */
using System.Collections;

namespace Linxi.Host.Tests;

public sealed class CoroutineTests : IDisposable
{
    readonly HostRun run = new();
    readonly Probe owner;
    readonly List<long> reached = [];

    public CoroutineTests() => owner = new SceneObject("a").Add<Probe>();

    public void Dispose() => run.Dispose();

    IEnumerator Waiting(params object?[] waits)
    {
        reached.Add(Time.Steps);
        foreach (object? wait in waits)
        {
            yield return wait;
            reached.Add(Time.Steps);
        }
    }

    [Fact]
    public void Each_kind_of_wait_ends_in_its_step()
    {
        owner.StartCoroutine(Waiting(null, Wait.Seconds(0.5f), Wait.Until(() => Time.Steps == 40), Waiting(null, null)));
        run.Step(60);
        // Half a second is 30 steps, from 1 to 31. The inner coroutine starts in step 40, which is
        // noted twice, and the outer one goes on in step 42, the very step in which the inner one
        // ends.
        Assert.Equal([0, 1, 31, 40, 40, 41, 42, 42], reached);
    }

    [Fact]
    public void It_pauses_with_its_object_but_not_with_its_component()
    {
        owner.StartCoroutine(Waiting(Wait.Seconds(1)));
        owner.On = false;
        run.Step(30);
        owner.Owner.Active = false;
        run.Step(100);
        owner.Owner.Active = true;
        run.Step(100);
        // 30 steps count with the component off, the 100 with the object inactive do not, and 30
        // more complete the second.
        Assert.Equal([0, 160], reached);
    }

    [Fact]
    public void It_ends_when_stopped_or_with_its_component()
    {
        owner.Stop(owner.StartCoroutine(Waiting(null, null)));
        owner.StartCoroutine(Waiting(Wait.Seconds(1)));
        owner.Destroy();
        run.Play(2);
        Assert.Equal([0, 0], reached);
    }
}
