/*
 * Checks Send, which calls a method by its name on the components of one object. Each Listener
 * writes down which overload of Ring was called, so its text shows both the choice and the order.
 */
namespace Linxi.Host.Tests;

public sealed class MessageTests
{
    [Fact]
    public void A_message_finds_the_overload_that_fits_on_every_component_of_an_active_object()
    {
        using var run = new HostRun();
        var target = new SceneObject("a");
        // The second one is disabled and must still get messages; only an inactive object gets
        // none.
        var listeners = new[] { target.Add<Listener>(), target.Add(new Listener { On = false }) };
        var below = new SceneObject("b", target).Add<Listener>();

        target.Send("Ring", 2f);
        // No overload takes a text, so the one without a parameter is called.
        target.Send("Ring", "a text");
        target.Send("Unknown");
        target.Active = false;
        // The object is inactive by now, so this must add nothing to what was heard.
        target.Send("Ring", required: true);

        Assert.All(listeners, listener => Assert.Equal("float 2; plain; ", listener.Heard));
        Assert.Empty(below.Heard);
    }

    [Fact]
    public void A_required_message_that_nobody_takes_is_an_error()
    {
        using var run = new HostRun();
        // The object has no component that could take the message, and the error has to name both.
        new SceneObject("lonely").Send("Ring", required: true);
        Assert.Matches("lonely.*Ring", Assert.Single(run.TakeErrors()));
    }

    sealed class Listener : Component
    {
        public string Heard { get; private set; } = "";

        public void Ring() => Heard += "plain; ";

        public void Ring(float times) => Heard += $"float {times}; ";
    }
}
