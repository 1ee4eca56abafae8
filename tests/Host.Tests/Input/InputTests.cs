/*
 * Checks how posted input events turn into the state that a step sees. Events wait until the next
 * step, and WentDown and WentUp hold for that one step only.
 */
namespace Linxi.Host.Tests;

public sealed class InputTests : IDisposable
{
    readonly HostRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_press_and_release_between_two_steps_counts_as_both_for_one_step()
    {
        run.Tap(Key.R);
        Assert.Equal((true, true, false), (Input.WentDown(Key.R), Input.WentUp(Key.R), Input.IsDown(Key.R)));
        run.Step();
        Assert.False(Input.WentDown(Key.R));
    }

    [Fact]
    public void Losing_focus_lets_go_of_everything_first()
    {
        Input.Post(InputEvent.Down(Key.MouseLeft));
        Input.Post(InputEvent.Touch(InputKind.TouchDown, 3, new(5, 5)));
        run.Step();
        // Only the loss of focus is posted; the releases of the button and the finger have to be
        // added by Input, ahead of it.
        Input.Post(new InputEvent(InputKind.FocusLost));
        run.Step();
        Assert.Equal([InputKind.Up, InputKind.TouchUp, InputKind.FocusLost], Input.Events.Select(input => input.Kind));
        Assert.False(Input.IsDown(Key.MouseLeft));
    }

    [Theory]
    [InlineData(true, 854)]
    [InlineData(false, 0)]
    public void Only_the_captured_mouse_moves_and_in_units_that_ignore_the_window(bool captured, float units)
    {
        Screen.Resize(3440, 1440);
        Input.MouseCaptured = captured;
        // Both movements fall into one step and are added up: 1280 pixels in a window of this size
        // come to 854 units.
        Input.Post(InputEvent.MouseMoved(new(1000, 0)));
        Input.Post(InputEvent.MouseMoved(new(280, 0)));
        run.Step();
        Assert.Equal(units, Input.MouseMovement.X, 0.01f);
    }
}
