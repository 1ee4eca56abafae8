namespace Linxi.Host;

/// <summary>Turns the time between frames into whole steps, and tells where between the last two the picture lies.</summary>
sealed class FrameClock
{
    public const int MostSteps = 4;

    // How far the game is ahead of the display, in steps: from 0 to just under 1.
    double ahead;
    double usualFrame = 1;

    /// <summary>0 shows the game as it was before the last step, 1 as it is.</summary>
    public float Blend => (float)(1 - ahead);

    public int StepsDue(double seconds)
    {
        double frame = Math.Min(seconds * Time.StepsPerSecond, MostSteps);
        usualFrame = double.Lerp(usualFrame, frame, 0.1);

        // Near 60 Hz every frame is one step, whatever the timer's jitter says, and the picture catches up with the game.
        if (Math.Abs(usualFrame - 1) < 0.04 && Math.Abs(frame - 1) < 0.4)
        {
            ahead = Math.Max(0, ahead - 0.02);
            return 1;
        }
        int steps = (int)Math.Ceiling(frame - ahead);
        ahead += steps - frame;
        return steps;
    }
}
