namespace Linxi.Host;

/// <summary>Converts frame times to fixed steps, and tells where between the last two steps a frame lies.</summary>
sealed class FrameClock
{
    public const int MaxSteps = 4;

    // Tolerances and catch-up rate in steps.
    const double RateTolerance = 0.04, JitterTolerance = 0.4, CatchUpPerFrame = 0.02;

    // The time by which the game is ahead of the display, in steps: from 0 to just under 1.
    double ahead;
    double averageFrame = 1;

    /// <summary>
    /// The position of the frame between the last two steps: 0 draws the game as it was before the last step, 1 as it is now.
    /// </summary>
    public float Interpolation => (float)(1 - ahead);

    public int StepsDue(double seconds)
    {
        double frame = Math.Min(seconds * Time.StepsPerSecond, MaxSteps);
        averageFrame = double.Lerp(averageFrame, frame, 0.1);

        // Near 60 Hz every frame is one step in spite of timer jitter, and the interpolation slowly catches up.
        if (Math.Abs(averageFrame - 1) < RateTolerance && Math.Abs(frame - 1) < JitterTolerance)
        {
            ahead = Math.Max(0, ahead - CatchUpPerFrame);
            return 1;
        }
        int steps = (int)Math.Ceiling(frame - ahead);
        ahead += steps - frame;
        return steps;
    }
}
